/*
 * Pages through the events that the person manages and passes a deletion on to the shared
 * deleteKegiatan, with the event's row in this list as its subject.
 */
import { PagedList } from '@/state/paged_list'
import { rowIn } from '@/state/seen'
import type { KegiatanModel } from '../models/kegiatan_model'
import { KelolaGiatRepository } from '../services/giat_kelola_repository'
import { deleteKegiatan } from './detail_kegiatan_controller'

/** The events that the signed-in person manages. */
export class GiatKelolaController {
  private readonly repository = new KelolaGiatRepository()
  readonly listKegiatan = new PagedList(this.repository.getListKelolaKegiatan)

  deleteKegiatan(kegiatan: KegiatanModel) {
    return deleteKegiatan(kegiatan, {
      about: rowIn(this.listKegiatan, kegiatan, 'nama'),
      // Takes the event out of the list already shown.
      after: () => this.listKegiatan.remove(kegiatan),
      success: 'Berhasil Hapus Kegiatan',
    })
  }
}
