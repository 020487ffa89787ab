import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { SfhRepository } from '../services/sfh_repository'

/** What there is to learn, and what the member has done of it. */
export class BerandaSfhControlller {
  private readonly sfhRepository = new SfhRepository()
  readonly listKursus = new PagedList(async (query) => {
    await this.ikut()
    return this.sfhRepository.getListRekap(query)
  })
  readonly listRiwayat = new Remote(async () => {
    await this.ikut()
    return this.sfhRepository.getRiwayatKursus()
  })
  readonly totalSertifikat = new Remote(this.sfhRepository.getTotalSertifikat)
  private peserta?: Promise<unknown> = undefined

  getListDataRiwayat() {
    this.listRiwayat.reload()
    this.totalSertifikat.reload()
  }
  reload() {
    this.getListDataRiwayat()
    return this.listKursus.reload()
  }

  /** Both lists are there without it, too: the course asks for it again. */
  private ikut() {
    this.peserta ??= this.sfhRepository.getCreatePeserta().catch(() => {
      this.peserta = undefined
    })
    return this.peserta
  }
}
