import { type ChosenRegions, ownBodies, RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { type Level, levels } from '@/services/repository/tingkatan_list_repository'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import type { UserSkuListModel } from '../models/user_sku_list_model'
import { SkuSkkRepository } from '../services/sku_skk_repository'

/** The members of the bodies that a leader looks after. */
export class DataPotensiController {
  private readonly skuSkkRepository = new SkuSkkRepository()
  readonly regions = new RegionChoice({ own: 'bounds' })
  readonly filter: Filter<ChosenRegions> = new Filter(new Form(this.regions.fields), () => this.listDataPotensi.renew())
  readonly listDataPotensi: PagedList<UserSkuListModel> = new PagedList((query) =>
    this.skuSkkRepository.getListDataPotensi(query, this.filter.applied),
  )

  /** Those who may see all members begin with the ones around them, too. */
  constructor() {
    const { user } = session()
    if (!user) return
    const { fields } = this.regions
    const own = ownBodies(user)
    const depth = Math.max(0, levels.indexOf(user.hak_edit_tingkatan as Level))
    for (const level of levels.slice(0, depth + 1)) fields[level].value ??= own[level]
    this.filter.applied = this.filter.form.values
  }
}
