import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { exploreTab } from '@/modules/explore/explore_tab'
import { appInfo } from '@/platform/app_info'
import { cloud, startCloud } from '@/platform/cloud/cloud'
import { prefetch } from '@/platform/prefetch'
import { startedAt } from '@/platform/started_at'
import { AuthRepository } from '@/services/repository/auth_repository'
import { isUnanswered } from '@/services/repository/unanswered'
import { prefetchIcons, prefetchPicture } from '@/utils/asset_files'
import { MessageUtils } from '@/utils/message_utils'
import { Nav, type OpenedPage } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { getCustomerServiceNumber, getLimitDuration, getQuality, getVantrelDay } from '@/utils/remote_config'
import { leaveSetUp } from '@/utils/set_up'
import { pause } from '@/utils/utility'

const SHOWN = 1000

export class SplashController {
  readonly authRepository = new AuthRepository()
  readonly appName = appInfo.name
  readonly version = appInfo.version
  /** Why somebody who is signed in has to wait. */
  error = ''

  async start(asked?: OpenedPage) {
    this.error = ''
    prefetch.font()
    await startCloud()
    if (await leaveSetUp()) asked = undefined
    this.copyRemoteValues()
    if (cloud.user) {
      prefetchIcons()
      exploreTab.start()
    } else prefetchPicture(DirectoryAsset.welcome)
    const isSignedIn = !!cloud.user && (await this.openSession())
    if (this.error) return
    await pause(startedAt + SHOWN - Date.now())
    if (isSignedIn) Nav.start('/index-page', asked)
    else Nav.start('/welcome-page', cloud.user ? undefined : asked)
  }

  /** A bad connection ends no session: the person tries again here. */
  private async openSession() {
    try {
      await this.authRepository.generateToken()
      session()
      return true
    } catch (error) {
      if (isUnanswered(error)) this.error = 'Tidak ada koneksi internet, silahkan coba lagi'
      else MessageUtils.failed((error as Error).message)
      return false
    }
  }

  private async copyRemoteValues() {
    Preferences.addVantrelDayDialog(false)
    Preferences.updatePopUp()
    Preferences.addVantrelDay(await getVantrelDay())
    Preferences.addQualityImageUpload(await getQuality())
    Preferences.addLimitNetwork(await getLimitDuration())
    Preferences.addCustomService(await getCustomerServiceNumber())
  }
}
