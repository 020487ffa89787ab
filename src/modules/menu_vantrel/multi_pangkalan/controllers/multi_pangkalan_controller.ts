/*
 * Loads the units of one member and starts the form or the deletion for them, each under its own
 * permission. It also holds two things that others share: the error text, which the form
 * controller uses too, and the test for administrators, which the section and the form page rely
 * on.
 */
import { session } from '@/controllers/user_controller'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { MultiPangkalanModel } from '../models/multi_pangkalan_model'
import { MultiPangkalanRepository } from '../services/multi_pangkalan_repository'

export const failure = 'Terjadi kesalahan. Silakan coba lagi'

/** Who asks for others. */
export const isAdmin = () => !!session().user?.is_admin || session().hasAdminRole

/** The further units that a member belongs to. */
export class MultiPangkalanController {
  readonly multiPangkalanRepository = new MultiPangkalanRepository()
  readonly listKeanggotaan = new Remote(() => this.multiPangkalanRepository.getListKeanggotaan(this.anggotaId))

  constructor(private readonly anggotaId: number) {}

  openForm(edited?: MultiPangkalanModel) {
    const key = edited ? 'update-multi-pangkalan' : 'post-multi-pangkalan'
    // The member's id goes along because an administrator may open the form for somebody else.
    return PermissionsMenuUtils.definePermissions(key, () =>
      Nav.to('/multi-pangkalan-form-page', { anggotaId: this.anggotaId, edited }),
    )
  }

  onTapDelete({ multi_pangkalan_id, pangkalan }: MultiPangkalanModel) {
    // Looks the unit up by id in whatever list it is given, so the status is the one in that list
    // and not the one in the record tapped. A unit that is no longer there gives undefined.
    const statusIn = (units: MultiPangkalanModel[]) =>
      units.find((unit) => unit.multi_pangkalan_id === multi_pangkalan_id)?.status
    return runAction({
      permission: 'delete-multi-pangkalan',
      about: new Seen(this.listKeanggotaan, statusIn),
      confirm: {
        title: 'Apakah Anda yakin ingin menghapus pangkalan ini?',
        subTitle: pangkalan?.name,
        textButtonCancel: 'Batal',
      },
      run: () => this.multiPangkalanRepository.deleteMultiPangkalan(multi_pangkalan_id),
      failure,
    })
  }
}
