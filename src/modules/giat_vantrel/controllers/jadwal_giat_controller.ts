import { PagedList } from '@/utils/paged_list'
import { GiatBerandaRepository, JadwalKegiatanRepository } from '../services/giat_beranda_repository'

/** What happens in an event on one day ("yyyy-MM-dd"), to one group or to all. */
export class JadwalGiatController {
  private readonly repository = new JadwalKegiatanRepository()
  readonly listGiatLevel = new PagedList((query) =>
    this.repository.getGiatLevel(this.acara, this.tanggal, this.noUrut, query),
  )

  constructor(
    private readonly acara: number,
    private readonly tanggal: string,
    private readonly noUrut?: number,
  ) {}
}

/** What a group does in an event, day by day. */
export class RuangGiatController {
  private readonly repository = new GiatBerandaRepository()
  readonly listSesiMap = new PagedList((query) => this.repository.getListMapGrouping(this.acara, this.noUrut, query))

  constructor(
    private readonly acara: number,
    private readonly noUrut?: number,
  ) {}
}
