import { Nav } from '@/utils/navigation'
import { PagedList } from '@/utils/paged_list'
import { Remote } from '@/utils/remote'
import type { GiatBerandaModel } from '../models/acara_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { GiatBerandaRepository } from '../services/giat_beranda_repository'
import { isPengelola } from './hak_kelola'

/** More than anybody takes part in; the others are found by their name. */
const LIMIT = 50

/** The home of large events: those of the signed-in person, or those of everybody. */
export class GiatVantrelController {
  private readonly repository = new GiatBerandaRepository()
  private readonly allRepository = new AllKegiatanRepository()
  readonly listGiatBeranda = new Remote(() => this.load())
  readonly listKegiatan = new PagedList((query) => this.allRepository.getListAllKegiatan(query), 5)

  constructor(private readonly id?: number) {}

  async cari(keyword: string) {
    const found = await this.repository.getListKegiatanBeranda({ page: 1, limit: LIMIT, keyword })
    return found.map((giat) => ({ ...giat, name: giat.nama }))
  }

  /** Somebody's first event may come from there. */
  async openKelola() {
    await Nav.to('/giat-kelola-list')
    this.listGiatBeranda.reload()
  }

  /** Begins with the event from which it was opened. */
  private async load(): Promise<GiatBerandaModel[]> {
    const own = await this.cari('')
    const asked = own.find(({ id }) => id === this.id)
    if (asked || !this.id) return asked ? [asked, ...own] : own
    const kegiatan = await this.allRepository.getDetailKegiatan(this.id)
    return [{ ...kegiatan, is_peserta: !isPengelola(kegiatan) }, ...own]
  }
}
