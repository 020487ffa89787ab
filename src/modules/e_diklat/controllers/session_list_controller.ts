import { PagedList } from '@/state/paged_list'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The sessions that a training has on one day, "yyyy-MM-dd". */
export class SessionListController {
  private readonly repository = new EdiklatRepository()
  readonly listSession = new PagedList((query) => this.repository.getSessionList(this.diklat, this.tanggal, query))

  constructor(
    private readonly diklat: number,
    private readonly tanggal: string,
  ) {}
}
