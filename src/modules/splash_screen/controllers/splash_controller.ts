import { appInfo } from '@/platform/app_info'
import { cloud, startCloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { prefetchIcons } from '@/utils/asset_files'
import { MessageUtils } from '@/utils/message_utils'
import { Nav, type OpenedPage } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { getCustomerServiceNumber, getLimitDuration, getQuality, getVantrelDay } from '@/utils/remote_config'
import { pause } from '@/utils/utility'

const SHOWN = 1000

export class SplashController {
  readonly authRepository = new AuthRepository()
  readonly appName = appInfo.name
  readonly version = appInfo.version

  async start(asked?: OpenedPage) {
    const shown = pause(SHOWN)
    await startCloud()
    this.copyRemoteValues()
    const isSignedIn = !!cloud.user && (await this.openSession())
    await shown
    Nav.replaceAll(isSignedIn ? '/index-page' : '/welcome-page')
    if (!asked) return
    await pause(0) // The browser notes the first page before the second opens above it.
    Nav.toLinked(asked)
  }

  private async openSession() {
    try {
      prefetchIcons()
      await this.authRepository.generateToken()
      return true
    } catch (error) {
      MessageUtils.failed((error as Error).message)
      return false
    }
  }

  private async copyRemoteValues() {
    Preferences.addVantrelDayDialog(false)
    Preferences.updatePopUp()
    Preferences.addQualityImageUpload(await getQuality())
    Preferences.addLimitNetwork(await getLimitDuration())
    Preferences.addVantrelDay(await getVantrelDay())
    Preferences.addCustomService(await getCustomerServiceNumber())
  }
}
