/*
 * Pages through the organisations below one headquarters, choosing the repository method by the
 * type's entry in gugus.
 */
import { GugusType, gugus } from '@/constants/type/gugus_type'
import { TingkatanListRepository } from '@/services/repository/tingkatan_list_repository'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'

export type UpperType = GugusType.Dolvek | GugusType.Kwarda | GugusType.Kwarcab | GugusType.Kwarran

/** The organisations right below a headquarters. */
export class TingkatanBawahController {
  private readonly repository = new TingkatanListRepository()
  readonly list = new PagedList((query) => this.load(query))

  constructor(
    private readonly type: UpperType,
    /** Where the headquarters is; the national one is everywhere. */
    private readonly region?: number,
  ) {}

  private async load(query: PageQuery) {
    const { type, region } = this
    // Without a region the list is empty and no request is made, except for Dolvek, which asks
    // without limits. A region of 0 counts as none.
    if (!region && type !== GugusType.Dolvek) return []
    const within = region ? { [type.toLowerCase()]: `${region}` } : {}
    return this.repository[`getListData${gugus[type].lower.type}`](query, within)
  }
}
