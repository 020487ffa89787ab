import { NameIdModel } from '@/models/name_id_model'
import { TingkatanListModel } from '@/models/tingkatan_list_model'
import type { PageQuery } from '@/state/list_pages'
import { Repository } from './repository'

/** The levels of the movement below the national one, from the top. */
export const levels = ['kwarda', 'kwarcab', 'kwarran', 'pangkalan'] as const
export type Level = (typeof levels)[number]
/** One region or body of each level, or fewer. */
export type RegionIds = Partial<Record<Level, string>>

type Explored = [query: PageQuery, within?: RegionIds]

/** The bodies of the movement: all below one for a menu, or page by page with their members counted. */
export class TingkatanListRepository extends Repository {
  getKwarda = () => this.reference('kevantrelan/reference/get-kwarda', NameIdModel)
  getKwarcab = (kwarda: string) => this.reference(`kevantrelan/reference/get-kwarcab/${kwarda}`, NameIdModel)
  getKwarran = (kwarcab: string) => this.reference(`kevantrelan/reference/get-kwartir/${kwarcab}`, NameIdModel)
  getPangkalan = (kwarran: string) => this.list(`kevantrelan/reference/get-pangkalan/${kwarran}`, NameIdModel)

  getListDataKwarda = (...query: Explored) => this.explore('tingkatan/explore-kwarda', ...query)
  getListDataKwarcab = (...query: Explored) => this.explore('tingkatan/explore-kwarcab', ...query)
  getListDataKwarran = (...query: Explored) => this.explore('tingkatan/explore-kwarran', ...query)
  getListDataGudep = (...query: Explored) => this.explore('tingkatan/explore-pangkalan', ...query)

  private explore(path: string, { keyword, ...page }: PageQuery, within?: RegionIds) {
    return this.list(path, TingkatanListModel, { ...within, ...page, name: keyword })
  }
}
