import { AppState } from 'react-native'
import { MaintenanceDialog } from '@/components/dialogs/maintenance_dialog'
import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'
import { begunExams } from '@/modules/e_diklat/services/begun_exams'
import { cloud } from '@/platform/cloud/cloud'
import { requestPermissions } from '@/platform/permissions'
import { NotificationService } from '@/services/notification_service'
import { Lifetime } from '@/state/lifetime'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Preferences } from '@/utils/preferences'
import { getForceLogout, getMaintenece } from '@/utils/remote_config'
import { ENDED, logoutApps } from '@/utils/sign_out'
import { cprint } from '@/utils/utility'
import { IndexRepository } from '../services/index_repository'

/** Another sign-in would end the same way. */
const NO_RIGHTS = 'Akun Anda belum memiliki hak akses, silakan hubungi Pusat Bantuan'

/** The tab shell: which tab is open, how many notifications are unread, and what is checked once per session. */
export class IndexController {
  readonly indexRepository = new IndexRepository()
  tabIndex = 1
  badgeCount = 0
  /** Leads to the top of the open tab, whose page sets this. */
  toTop?: () => void = undefined

  private countTurn = 0
  private stopListening = () => {}

  onInit() {
    this.forceLogout()
    this.getBallonNotif()
    const stopHearing = NotificationService.listen(this.getBallonNotif)
    const returning = AppState.addEventListener('change', this.onReturn)
    this.stopListening = () => {
      stopHearing()
      returning.remove()
    }
    this.showMaintenenceDialog()
    requestPermissions()
    this.sendLeftExams()
  }
  onClose() {
    this.stopListening()
  }

  /** What came meanwhile, the phone has shown by itself. A browser hears of nothing. */
  private onReturn(state: string) {
    const { isGuest, isParent, getProfileMe } = session()
    if (state !== 'active' || isGuest) return
    this.getBallonNotif()
    // Another phone may have turned to the other child, for whom all that is sent from here would count.
    if (isParent) getProfileMe()
  }

  /** Hardly anybody has one: only then its code is loaded. */
  private async sendLeftExams() {
    const { isParent, profile } = session()
    const note = (error: unknown) => cprint(error, { errorIn: 'sendLeftExams' })
    // Another phone may have turned to another child since.
    if (isParent) await profile.certain().catch(note)
    if ((isParent && profile.error) || !begunExams().length) return
    const loaded = await import('@/modules/e_diklat/controllers/left_exams').catch(note)
    return loaded?.sendLeftExams()
  }

  onChangeTab(index: number) {
    if (index === this.tabIndex) this.toTop?.()
    this.tabIndex = index
  }

  openTab(index: number, permission?: PermissionKey) {
    if (!permission) return this.onChangeTab(index)
    const signIn = () => Nav.to('/sign-in-back')
    PermissionsMenuUtils.definePermissions(permission, () => this.onChangeTab(index), signIn)
  }

  compose() {
    PermissionsMenuUtils.definePermissions('create-feed-post', () => Nav.to('/tweet-compose'))
  }

  /** A parent reads the notifications of the own account, whichever child's profile is open. */
  async getBallonNotif() {
    const isParent = Preferences.getUserType() === 'parent'
    const userId = isParent ? (cloud.user?.uid ?? '') : Preferences.getUserId()
    if (userId === ConfigApps.guestUid) this.tabIndex = 1
    // Each notification that is read asks again: the answers may come in another order.
    const turn = ++this.countTurn
    try {
      const count = await this.indexRepository.getCountNotification(userId)
      if (turn === this.countTurn) this.badgeCount = count
    } catch (error) {
      cprint(error, { errorIn: 'getBallonNotif' })
    }
  }

  private async showMaintenenceDialog() {
    if (await getMaintenece()) MaintenanceDialog.show()
  }

  private async forceLogout() {
    const version = await Lifetime.current.keep(getForceLogout())
    const isOutdated = !!version && Number.parseInt(Preferences.getForceLogout(), 10) < version
    if (version) Preferences.addForceLogout(version)
    // The tabs may stand open with the keys of the last time.
    await Lifetime.current.renewal?.catch(() => {})
    if (!isOutdated && Preferences.getAccessPermissions().length) return
    await logoutApps(Preferences.getActor())
    MessageUtils.general(isOutdated ? ENDED : NO_RIGHTS)
  }
}
