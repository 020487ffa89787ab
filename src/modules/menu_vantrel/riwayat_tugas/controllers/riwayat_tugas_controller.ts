/*
 * Keeps the list of one member's tasks with the actions on it, and the rule for who may change a
 * task. The list page and the form both ask that rule, so a change to it reaches both.
 */
import { session } from '@/controllers/user_controller'
import { deleting } from '@/members/controllers/record_actions'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { RiwayatTugasModel } from '../models/riwayat_tugas_model'
import { RiwayatTugasRepository } from '../services/riwayat_tugas_repository'

/** What has been decided is only changed by those in charge. */
export function mayEdit({ status_approve }: RiwayatTugasModel) {
  const { user } = session()
  // Any status other than the exact text 'Pending' counts as decided. Then only an admin passes,
  // or a user whose `is_pengurus` is the number 1; without a signed-in user a decided task stays
  // closed.
  return status_approve === 'Pending' || !!user?.is_admin || user?.is_pengurus === 1
}

/** The tasks of a member. */
export class RiwayatTugasController {
  readonly riwayatTugasRepository = new RiwayatTugasRepository()
  /**
   * The member's id is read when a page is requested, not while this field is being set up.
   */
  readonly riwayat = new PagedList((query) => this.riwayatTugasRepository.getListRiwayatTugas(this.anggotaId, query))

  constructor(private readonly anggotaId: number) {}

  openForm(record?: RiwayatTugasModel) {
    // A record means an edit; without one the form opens empty under the other permission.
    const key = record ? 'update-riwayat-tugas' : 'create-riwayat-tugas'
    return PermissionsMenuUtils.definePermissions(key, () => Nav.to('/tambah-riwayat-tugas-page', record))
  }

  delete(record: RiwayatTugasModel) {
    return runAction({
      ...deleting(record.tugas),
      about: rowIn(this.riwayat, record, 'tugas', 'status_approve'),
      permission: 'delete-riwayat-tugas',
      run: () => this.riwayatTugasRepository.deleteRiwayatTugas(record.id),
      // Takes the row out of the list already held, so the list need not be loaded again.
      after: () => this.riwayat.remove(record),
    })
  }
}
