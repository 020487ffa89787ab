/*
 * Reads, adds and deletes gallery entries, with photos and videos going through the same methods
 * and differing only in one part of the path.
 */
import { NameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import type { Values } from '@/services/repository/request'
import type { PageQuery } from '@/state/list_pages'
import { GalleryModel } from '../models/gallery_model'

/**
 * The keys are also the words the user sees in the form and on the tabs. 'Foto' with id 5 becomes
 * tingkatan/galeri-sekolah/id/5.
 */
const folders = { Foto: 'galeri-sekolah', Video: 'video' }
export type JenisGaleri = keyof typeof folders

/** The photos and the videos of organisations. */
export class GalleryRepository extends Repository {
  getListGaleri = (jenis: JenisGaleri, id: string, { limit, page }: PageQuery) =>
    this.list(`tingkatan/${folders[jenis]}/id/${id}`, GalleryModel, { limit, page })
  simpanGaleri = (jenis: JenisGaleri, id: string, entry: Values) =>
    this.write('post', `tingkatan/${folders[jenis]}/id/${id}`, entry)
  /**
   * Here id is the organisation and entry is the photo or video.
   */
  deleteGaleri = (jenis: JenisGaleri, id: string, entry: number) =>
    this.write('delete', `tingkatan/${folders[jenis]}/id/${id}/${entry}`)

  /** The activities to which an entry can belong. */
  getKegiatanRef = (id: string) => this.list(`tingkatan/kegiatan/id/${id}`, NameIdModel)
}
