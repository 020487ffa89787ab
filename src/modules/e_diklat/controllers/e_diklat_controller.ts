import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The trainings of the signed-in person, the newest first. */
export class EDiklatController {
  private readonly repository = new EdiklatRepository()
  readonly diklatSaya = new Remote(() => this.repository.getDiklatList({ page: 1, limit: 10, keyword: '' }))
  /** What there is to choose from. */
  readonly listDiklat = new PagedList(this.repository.getDiklatList)
}
