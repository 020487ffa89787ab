/*
 * Loads the awards shown for a member and starts the actions on them. Adding and editing lead to
 * the same form page, while deleting runs in place and then calls the caller's `after`.
 */
import { deleting } from '@/members/controllers/record_actions'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { rowIn } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { PenghargaanModel } from '../models/penghargaan_model'
import { PenghargaanRepository } from '../services/penghargaan_repository'

/** As many as a profile shows. */
const SHOWN = { page: 1, limit: 14 }

/** The awards that a member holds. */
export class PenghargaanKevantrelanController {
  readonly penghargaanRepository = new PenghargaanRepository()
  /**
   * The id is read inside the arrow, at loading time, because a parameter property may not be set
   * yet while the fields are being initialised.
   */
  readonly listPenghargaan = new Remote(() => this.penghargaanRepository.getListPenghargaan(this.anggotaId, SHOWN))

  constructor(private readonly anggotaId: number) {}

  openForm(award?: PenghargaanModel) {
    // The award decides twice: it picks the permission, and as the route argument it puts the form
    // page into editing.
    const key = award ? 'update-penghargaan' : 'create-penghargaan'
    return PermissionsMenuUtils.definePermissions(key, () => Nav.to('/tambah-penghargaan-kevantrelan-page', award))
  }

  deletePenghargaan(award: PenghargaanModel, after: () => void) {
    return runAction({
      ...deleting(award.penghargaan?.name),
      about: rowIn(this.listPenghargaan, award, 'penghargaan', 'status_approve'),
      permission: 'delete-penghargaan',
      run: () => this.penghargaanRepository.deletePenghargaan(award.id),
      after: () => after(),
    })
  }
}
