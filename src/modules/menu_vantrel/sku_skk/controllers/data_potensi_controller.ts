/*
 * Keeps the state behind the list of members and its filter. The chosen regions are the fields of
 * the filter's form, the filter renews the list, and every query of the list reads what the filter
 * has applied.
 */
import { beginWithOwn, type ChosenRegions, RegionChoice } from '@/controllers/region_choice'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import type { UserSkuListModel } from '../models/user_sku_list_model'
import { SkuSkkRepository } from '../services/sku_skk_repository'

/** The members of the bodies that a leader looks after. */
export class DataPotensiController {
  private readonly skuSkkRepository = new SkuSkkRepository()
  readonly regions = new RegionChoice({ own: 'bounds' })
  /**
   * Must stay below regions, whose fields are read at once; the list is read only inside the
   * callback and may follow.
   */
  readonly filter: Filter<ChosenRegions> = new Filter(new Form(this.regions.fields), () => this.listDataPotensi.renew())
  readonly listDataPotensi: PagedList<UserSkuListModel> = new PagedList((query) =>
    this.skuSkkRepository.getListDataPotensi(query, this.filter.applied),
  )

  constructor() {
    beginWithOwn(this.filter, this.regions)
  }
}
