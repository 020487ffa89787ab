import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { written } from '@/services/repository/request'
import { isRefusal } from '@/services/repository/unanswered'
import { UserRepository } from '@/services/repository/user_repository'
import { Remote } from '@/state/remote'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { EVERYWHERE, isHeld } from '@/utils/place'
import { Preferences } from '@/utils/preferences'
import { turnTo } from '@/utils/sign_out'

/** The children of a parent, one of whom the session acts for. */
export class SwitchKtaController {
  readonly authRepository = new AuthRepository()
  readonly userRepository = new UserRepository()
  readonly children = new Remote(this.userRepository.getListChild)

  openScanner() {
    PermissionsMenuUtils.definePermissions('post-parent-user-addchild', () => Nav.to('/scan-add-kta'))
  }

  choose(userId: string, name: string) {
    PermissionsMenuUtils.definePermissions('get-parent-user-switch-account', () => this.onSwitchAccount(userId, name))
  }

  async onSwitchAccount(userId: string, name: string) {
    const { user } = session()
    if (userId === user?.userId) return Nav.back()
    // What is on its way for one child is not to arrive for the other.
    if (isHeld(EVERYWHERE)) return
    const turning = { isSending: true, place: EVERYWHERE }
    let message = `Beralih ke ${name}`
    try {
      written(await LoadingUtils.during(() => this.userRepository.switchChildAccount(userId), turning))
    } catch (error) {
      message = 'Terjadi kesalahan'
      // Without an answer either child may be the active one: the tabs ask before anything is written for the other.
      if (isRefusal(error)) return MessageUtils.general(message)
    }
    const uid = cloud.user?.uid ?? ''
    const find = () => this.authRepository.checkUserExits(uid)
    const person = await LoadingUtils.during(find, turning).catch(() => undefined)
    const parentId = user?.parentModel?.parentId ?? person?.userId ?? Preferences.getUserId()
    turnTo({ uid, userId: parentId, idAnggota: person?.idAnggota ?? '' })
    MessageUtils.general(message)
  }
}
