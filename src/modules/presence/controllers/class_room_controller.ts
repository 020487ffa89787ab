/*
 * Lists the classes of one unit page by page and deletes one after a confirmation. The row is
 * taken out of the loaded list by `after`, so the list need not be fetched again.
 */
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import type { ClassModel } from '../models/class_model'
import { PresenceRepository } from '../services/presence_repository'
import { gagal } from './gagal'

/** The classes of a unit. */
export class ClassRoomController {
  private readonly repository = new PresenceRepository()
  /**
   * The arrow reads `this.unit` when a page is asked for, not while the fields are being set up.
   */
  readonly classes = new PagedList((query) => this.repository.getListClass(this.unit, query))

  constructor(private readonly unit: string) {}

  onDeleteClass(kelas: ClassModel) {
    return runAction({
      about: rowIn(this.classes, kelas, 'nama'),
      confirm: {
        title: 'Hapus Kelas',
        subTitle: `Yakin ingin menghapus kelas ini?\n${kelas.nama}`,
        textButtonConfirm: 'Hapus',
        textButtonCancel: 'Batal',
        isRed: true,
      },
      run: () => this.repository.deleteClass(kelas.id),
      after: () => this.classes.remove(kelas),
      success: 'Berhasil Hapus Kelas',
      failure: gagal('Gagal Hapus Kelas'),
    })
  }
}
