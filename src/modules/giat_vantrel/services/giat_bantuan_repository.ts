/*
 * Lists, adds, changes and deletes emergency contacts. Listing and both ways of saving name the
 * event, while deleting needs only the contact's own id.
 */
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { GiatBantuanModel } from '../models/giat_bantuan_model'

/**
 * Without an id: a new contact has none yet, and an update names it in the path instead of the
 * body.
 */
type Isian = Omit<GiatBantuanModel, 'id'>

/** The emergency contacts of an event. */
export class BantuanGiatRepository extends Repository {
  getListBantuan = (acara: number, { page, limit }: Omit<PageQuery, 'keyword'>) =>
    this.list(`giat/kelola-nomor-darurat/${acara}`, GiatBantuanModel, { limit, page })
  saveBantuan = (acara: number, isian: Isian) =>
    this.write('post', 'giat/created-nomor-darurat', { kegiatan_id: acara, ...isian }, 'Json')
  updateBantuan = (id: number, acara: number, isian: Isian) =>
    this.write('put', `giat/update-nomor-darurat/${id}`, { kegiatan_id: acara, ...isian }, 'Json')
  deleteBantuan = (id: number) => this.write('delete', `giat/delete-nomor-darurat/${id}`)
}
