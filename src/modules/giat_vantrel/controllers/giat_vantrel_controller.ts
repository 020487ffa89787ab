import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import type { GiatBerandaModel } from '../models/acara_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { GiatBerandaRepository } from '../services/giat_beranda_repository'
import { isPengelola } from './hak_kelola'

/** The home of large events: those of the signed-in person, or those of everybody. */
export class GiatVantrelController {
  private readonly repository = new GiatBerandaRepository()
  private readonly allRepository = new AllKegiatanRepository()
  readonly listGiatBeranda = new Remote(() => this.load())
  /** What there is to choose from. */
  readonly listSearchGiat = new PagedList(this.repository.getListKegiatanBeranda)
  readonly listKegiatan = new PagedList(this.repository.getListKegiatan, 5)

  constructor(private readonly id?: number) {}

  /** Somebody's first event may come from there. */
  async openKelola() {
    await Nav.to('/giat-kelola-list')
    this.listGiatBeranda.reload()
  }

  /** Begins with the event from which it was opened. */
  private async load(): Promise<GiatBerandaModel[]> {
    const own = await this.cari('')
    if (!this.id) return own
    return [own.find(({ id }) => id === this.id) ?? (await this.cariLama(this.id)), ...own]
  }

  /** One that is not among the latest of the person, or not theirs. */
  private async cariLama(id: number): Promise<GiatBerandaModel> {
    const kegiatan = await this.allRepository.getDetailKegiatan(id)
    const own = await this.cari(kegiatan.nama)
    return own.find((one) => one.id === id) ?? { ...kegiatan, is_peserta: !isPengelola(kegiatan) }
  }

  private cari(keyword: string) {
    return this.repository.getListKegiatanBeranda({ page: 1, limit: 10, keyword })
  }
}
