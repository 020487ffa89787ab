import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import type { DiklatModel } from '../models/diklat_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The trainings of the signed-in person, the newest first. */
export class EDiklatController {
  private readonly repository = new EdiklatRepository()
  readonly diklatSaya = new Remote(() => this.load())
  /** What there is to choose from. */
  readonly listDiklat = new PagedList(this.repository.getDiklatList)
  /** The newest as the page opened. */
  private first?: number = undefined

  /** People stay in the one in which they have begun, also when a newer one comes. */
  private async load() {
    const all = await this.repository.getDiklatList({ page: 1, limit: 10, keyword: '' })
    this.first ??= all[0]?.id
    const isFirst = ({ id }: DiklatModel) => Number(id === this.first)
    return [...all].sort((one, other) => isFirst(other) - isFirst(one))
  }
}
