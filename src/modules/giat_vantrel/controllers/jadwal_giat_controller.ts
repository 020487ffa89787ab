import { PagedList } from '@/state/paged_list'
import type { GiatLevelJadwalModel } from '../models/sesi_giat_model'
import { GiatBerandaRepository, JadwalKegiatanRepository } from '../services/giat_beranda_repository'

/** What happens in an event on one day ("yyyy-MM-dd"), to one group or to all. */
export class JadwalGiatController {
  private readonly repository = new JadwalKegiatanRepository()
  readonly listGiatLevel: PagedList<GiatLevelJadwalModel>

  constructor(acara: number, tanggal: string, noUrut?: number, limit?: number) {
    this.listGiatLevel = new PagedList((query) => this.repository.getGiatLevel(acara, tanggal, noUrut, query), limit)
  }
}

/** What a group does in an event, day by day: all of it, or what is searched for. */
export class RuangGiatController {
  private readonly repository = new GiatBerandaRepository()
  readonly listSesiMap = new PagedList((query) =>
    this.repository.getListMapGrouping(this.acara, this.noUrut, { ...query, keyword: this.cari }),
  )

  constructor(
    private readonly acara: number,
    private readonly noUrut: number | undefined,
    private readonly cari: string,
  ) {}
}
