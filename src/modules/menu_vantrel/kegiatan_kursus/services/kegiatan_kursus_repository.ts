/*
 * Turns the actions on activity records into requests: listing by member, listing what can be
 * chosen, creating, changing and deleting. The methods are arrow functions in fields, so a caller
 * can detach them and `this` still holds.
 */
import { NameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { KegiatankursusModel } from '../models/kegiatankursus_model'

/**
 * What creating and changing have in common. Activity and place are not in it, so `postKegiatan`
 * takes them separately and `editKegiatan` cannot change them.
 */
type Taken = { sebagai: string; tanggal_terima?: Date; file: unknown }

export class KegiatanKursusRepository extends Repository {
  getListkegiatankursus = (anggota_id: number, { page, limit, keyword }: PageQuery) =>
    this.list('kevantrelan/kegiatan/get-kegiatan', KegiatankursusModel, { anggota_id, page, limit, keyword })
  /** Adults and young members take part in other things; whoever says neither is offered all. */
  getKegiatanRef = (isAdult?: boolean) =>
    this.list('kevantrelan/kegiatan/get-ref-kegiatan', NameIdModel, {
      is_add_from_dewasa: isAdult === undefined ? undefined : Number(isAdult),
    })
  postKegiatan = (anggota_id: number, kegiatan_id: string | undefined, tempat: string, taken: Taken) => {
    const { sebagai, tanggal_terima, file } = taken
    const values = { anggota_id, kegiatan_id, sebagai, tanggal_terima, tempat, file }
    return this.write('post', 'kevantrelan/kegiatan/create-kegiatan', values)
  }
  /**
   * Goes out as a POST that carries `_method: 'PUT'` among its values, while the deletion uses its
   * own verb.
   */
  editKegiatan = (id: number, { sebagai, tanggal_terima, file }: Taken) =>
    this.write('post', `kevantrelan/kegiatan/update-kegiatan/${id}`, { sebagai, tanggal_terima, _method: 'PUT', file })
  deleteKegiatan = (id: number) => this.write('delete', `kevantrelan/kegiatan/delete-kegiatan/${id}`)
}
