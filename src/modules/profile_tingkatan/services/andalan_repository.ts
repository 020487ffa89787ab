import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { MemberModel } from '../models/member_model'

/** The people of organisations. */
export class AndalanRepository extends Repository {
  /** The board of a headquarters in one period. */
  getListAndalan = (id: string, query: PageQuery, periode?: number) =>
    this.named(`susunan-pengurus/v2/id/${id}`, query, periode ?? '')
  /** The same for a commission. */
  getListAndalanOrganisasi = (id: string, query: PageQuery, periode?: number) =>
    this.named(`susunan-pengurus-organisasi/${id}`, query, periode ?? '')
  /** The members of a unit. */
  getListAndalanMuda = (id: string, query: PageQuery) => this.named(`pangkalan/listmuda/id/${id}`, query)
  getListAndalanDewasa = (id: string, query: PageQuery) => this.named(`pangkalan/listdewasa/id/${id}`, query)

  setAdmin = (sekolah_id: string, id: number, isPengurus: boolean) =>
    this.write('post', 'user/toogle-pengurus', { is_pengurus: isPengurus ? '1' : '0', id, sekolah_id })
  /** Makes an active member inactive, and the other way round. */
  setActiveOrNotActiveAndalan = (id: string, memberId: number) =>
    this.write('post', `tingkatan/setactivemember/id/${id}/${memberId}`)

  private named = (path: string, { keyword: name, page, limit }: PageQuery, periode?: number | '') =>
    this.list(`tingkatan/${path}`, MemberModel, { limit, page, name, periode })
}
