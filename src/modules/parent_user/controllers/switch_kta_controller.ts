import { session } from '@/controllers/user_controller'
import { written } from '@/services/repository/repository'
import { UserRepository } from '@/services/repository/user_repository'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Preferences } from '@/utils/preferences'
import { Remote } from '@/utils/remote'
import { openTabs } from '@/utils/sign_in'

/** The children of a parent, one of whom the session acts for. */
export class SwitchKtaController {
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
    try {
      written(await LoadingUtils.during(() => this.userRepository.switchChildAccount(userId)))
    } catch {
      return MessageUtils.general('Terjadi kesalahan')
    }
    Preferences.addUserId(user?.parentModel?.parentId ?? '')
    openTabs()
    MessageUtils.general(`Beralih ke ${name}`)
  }
}
