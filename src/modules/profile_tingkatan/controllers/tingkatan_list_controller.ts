/*
 * Pages through the organisations of one level, narrowed by the regions chosen in a filter. The
 * type picks both the repository method and, through depths, how far down regions can be chosen.
 * The filter is given the list's renew, and load reads the applied regions for each page.
 */
import { GugusType } from '@/constants/type/gugus_type'
import { type ChosenRegions, RegionChoice, regionIds } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { type Level, TingkatanListRepository } from '@/services/repository/tingkatan_list_repository'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'

export type ListedType = GugusType.Kwarda | GugusType.Kwarcab | GugusType.Kwarran | GugusType.Gudep

/** The level right above each one, down to which its list can be narrowed. */
const depths: Partial<Record<GugusType, Level>> = {
  [GugusType.Kwarcab]: 'kwarda',
  [GugusType.Kwarran]: 'kwarcab',
  [GugusType.Gudep]: 'kwarran',
}

/** All organisations of one level, at first those of the region where the person is at home. */
export class TingkatanListController {
  private readonly repository = new TingkatanListRepository()
  readonly regions: RegionChoice
  readonly filter: Filter<ChosenRegions>
  readonly list = new PagedList((query) => this.load(query))

  constructor(readonly type: ListedType) {
    // Kwarda has no entry in depths, so depth is undefined, the person's own region is not used
    // and hasFilter is false.
    const depth = depths[type]
    // One role whose name contains "nasional" is enough for the list to start without the person's
    // own region.
    const isNational = session().roleNames.some((role) => role.includes('nasional'))
    this.regions = new RegionChoice({
      depth,
      own: depth && !isNational ? 'start' : undefined,
      labels: { kwarran: 'Kecamatan' },
    })
    this.filter = new Filter(new Form(this.regions.fields), this.list.renew)
  }

  get hasFilter() {
    return !!depths[this.type]
  }

  private load(query: PageQuery) {
    // Regions that are not chosen go out as empty texts, so the request has the same three keys
    // each time.
    const { kwarda = '', kwarcab = '', kwarran = '' } = regionIds(this.filter.applied)
    return this.repository[`getListData${this.type}`](query, { kwarda, kwarcab, kwarran })
  }
}
