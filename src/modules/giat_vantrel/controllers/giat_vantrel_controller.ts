import { orNothing } from '@/services/repository/unanswered'
import type { Field } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { cprint } from '@/utils/utility'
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
  private isBegun = false

  constructor(private readonly id?: number) {}

  /** Somebody's first event may come from there. */
  async openKelola() {
    await Nav.to('/giat-kelola-list')
    this.listGiatBeranda.reload()
  }

  /** The chosen event may have another name since, or be deleted. Whatever else is new, people stay in it. */
  async perbarui(kegiatan: Field<GiatBerandaModel>, all: GiatBerandaModel[]) {
    if (this.listGiatBeranda.isRecalled) return
    if (!this.isBegun) this.mulai(kegiatan, all)
    const { value } = kegiatan
    try {
      const now = all.find(({ id }) => id === value.id) ?? (await this.cariLama(value.id).catch(orNothing)) ?? all[0]
      if (now && kegiatan.value === value) kegiatan.set(now)
    } catch (error) {
      cprint(error, { errorIn: 'perbarui' })
    }
  }

  /** Until now the page has shown the first event of last time. Who has gone on with that one stays there. */
  private mulai(kegiatan: Field<GiatBerandaModel>, [first]: GiatBerandaModel[]) {
    this.isBegun = true
    const isHere = Nav.opened().at(-1)?.name === '/giat-vantrel-page'
    if (first && isHere && !kegiatan.isChanged) kegiatan.reset(first)
  }

  /** Begins with the event from which it was opened. */
  private async load(): Promise<GiatBerandaModel[]> {
    const own = await this.cari('')
    if (!this.id) return own
    // One that was there before has been deleted meanwhile.
    const orGone = this.listGiatBeranda.value && orNothing
    const first = own.find(({ id }) => id === this.id) ?? (await this.cariLama(this.id).catch(orGone))
    return first ? [first, ...own] : own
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
