/*
 * Turns calls about units into requests of the base Repository, each with its address, its
 * parameters and, for reads, the model of the answer. The methods are arrow properties, so they
 * keep `this` when a controller takes them off the object.
 */
import { NameIdModel } from '@/models/name_id_model'
import { TingkatanListModel } from '@/models/tingkatan_list_model'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { type Basis, SakaSakoModel } from '../models/saka_sako_model'

/** The area whose units are listed. */
export type Area = { tingkatan: string; prov_id: string; kab_id: string }

export class SakaSakoRepository extends Repository {
  /**
   * The query's `keyword` is sent as `search`; its other keys pass through and come last, so they
   * would win over an area key of the same name.
   */
  getListSakaSako = (basis: Basis, { keyword: search, ...page }: PageQuery, area: Area) =>
    this.list('saka-sako/list', TingkatanListModel, { basis, search, ...area, ...page })

  getListManageSakaSako = (basis: Basis | '', { keyword: search, ...page }: PageQuery) =>
    this.list('saka-sako/list-kelola', SakaSakoModel, { search, basis, ...page })
  getDetailSakaSako = (id: number) => this.one(`saka-sako/list-kelola/${id}`, SakaSakoModel)
  createSakaSako = (values: Record<string, unknown>) => this.write('post', 'saka-sako/create', values)
  /**
   * A change is a post as well; the id in the address tells it from a new unit.
   */
  editSakaSako = (id: number, values: Record<string, unknown>) => this.write('post', `saka-sako/edit/${id}`, values)
  deleteSakaSako = (id: number) => this.write('delete', `saka-sako/delete/${id}`)

  /** The members of a headquarters. */
  getNamaRef = (kwartir_id: string) => this.list('anggota/search-anggota', NameIdModel, { kwartir_id, name: '' })
}
