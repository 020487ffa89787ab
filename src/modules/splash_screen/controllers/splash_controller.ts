import { AppState } from 'react-native'
import { DirectoryAsset } from '@/constants/directory_asset'
import { askForPosts, exploreTab } from '@/modules/index/tabs'
import { appInfo } from '@/platform/app_info'
import { CloudError, cloud, startCloud } from '@/platform/cloud/cloud'
import { createChannel } from '@/platform/notifications'
import { keepLinks } from '@/platform/opened_links'
import { listenToOtherWindows, startAnew } from '@/platform/other_windows'
import { prefetch } from '@/platform/prefetch'
import { sinceStart } from '@/platform/since_start'
import { endpoint, RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'
import { Lifetime } from '@/state/lifetime'
import { Controllers } from '@/state/registry'
import { prefetchIcons, prefetchPicture } from '@/utils/asset_files'
import { homes, Nav, type OpenedPage } from '@/utils/navigation'
import { Pages } from '@/utils/page_table'
import { Preferences } from '@/utils/preferences'
import { copyRemoteValues } from '@/utils/remote_config'
import { resumeSession } from '@/utils/sign_in'
import { cprint, pause } from '@/utils/utility'

const SHOWN = 1000
/** What every start asks for, word for word: the next one sends it before the code is there. */
const PERSON = endpoint('auth/me-v2')
const POSTS = endpoint('feed/get-feed?page=1&limit=10')

const maySeePosts = () => Preferences.getAccessPermissions().includes('view-feed')

export class SplashController {
  readonly appName = appInfo.name
  readonly version = appInfo.version
  /** Why somebody who is signed in has to wait. */
  error = ''

  onInit() {
    Preferences.addVantrelDayDialog(false)
    Preferences.updatePopUp()
    keepLinks()
    createChannel()
    AppState.addEventListener('change', (state) => Controllers.putAway(state === 'background'))
    listenToOtherWindows((key) => {
      if (!Preferences.hearChange(key)) return
      Controllers.endSession()
      startAnew()
    })
  }

  async start(asked?: OpenedPage) {
    this.error = ''
    const session = Lifetime.current
    try {
      await startCloud()
      copyRemoteValues()
      if (cloud.user) {
        prefetchIcons()
        exploreTab.start()
        // The tokens of the last time may do for the first posts, too.
        if (Preferences.isSessionOf(cloud.user.uid) && maySeePosts()) askForPosts()
      } else prefetchPicture(DirectoryAsset.welcome)
      // Where the session is refused, the way leads to the sign-in from there.
      const isSignedIn = await session.keep(resumeSession(!asked || homes.includes(asked.name)))
      if (isSignedIn) Preferences.addFirstRequests(maySeePosts() ? [PERSON, POSTS] : [PERSON])
      // Earlier they would hold up the first answers.
      prefetch.font()
      await session.keep(pause(SHOWN - sinceStart()))
      Nav.start(isSignedIn ? '/index-page' : '/welcome-page', asked)
      // What people open next brings along the code that many pages share.
      prefetch.whenIdle(Pages.of(isSignedIn ? '/profile-page' : '/sign-in').module().start)
    } catch (error) {
      // No failure on the way ends a session: the person tries again here, also when code of the app did not arrive.
      const isAnswered = error instanceof RequestError && !isUnanswered(error)
      const isUnfinished = error instanceof CloudError && error.code === 'not-set-up'
      this.error = isAnswered || isUnfinished ? error.message : 'Tidak ada koneksi internet, silahkan coba lagi'
      this.explain()
    }
  }

  /** The back end may rest, or speak with newer versions alone. */
  private async explain() {
    try {
      const { showMaintenance, showUpdateDialog } = await import('@/components/dialogs/service_notices')
      await Promise.all([showUpdateDialog(), showMaintenance()])
    } catch (error) {
      cprint(error, { errorIn: 'explain' })
    }
  }
}
