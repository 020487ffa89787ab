/*
 * Keeps the paged list of one member's records and starts what can be done with them: opening the
 * form, empty or with a record, and deleting. Each of these names its own permission. A deleted
 * record is also taken out of the list once the request has been made.
 */
import { deleting } from '@/members/controllers/record_actions'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { KegiatankursusModel } from '../models/kegiatankursus_model'
import { KegiatanKursusRepository } from '../services/kegiatan_kursus_repository'

/** The activities and courses of a member. */
export class KegiatanKursusController {
  readonly kegiatanKursusRepository = new KegiatanKursusRepository()
  /**
   * `anggotaId` is read when a page is requested, not when this field is set up.
   */
  readonly kegiatan = new PagedList((query) =>
    this.kegiatanKursusRepository.getListkegiatankursus(this.anggotaId, query),
  )

  constructor(private readonly anggotaId: number) {}

  openForm(record?: KegiatankursusModel) {
    // The same page serves both cases; whether a record is passed decides the permission here and
    // the mode of the form there.
    const key = record ? 'update-kegiatan-kursus' : 'create-kegiatan-kursus'
    return PermissionsMenuUtils.definePermissions(key, () => Nav.to('/edit-kegiatan-kursus-page', record))
  }

  deleteKegiatan(record: KegiatankursusModel) {
    return runAction({
      ...deleting(record.kegiatan?.name),
      about: rowIn(this.kegiatan, record, 'kegiatan', 'status_approve'),
      permission: 'delete-kegiatan-kursus',
      run: () => this.kegiatanKursusRepository.deleteKegiatan(record.id),
      after: () => this.kegiatan.remove(record),
    })
  }
}
