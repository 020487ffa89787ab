import { when } from 'mobx'
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { UpdateDialog } from '@/components/dialogs/update_dialog'
import { VantrelDayDialog } from '@/components/dialogs/vantrel_day_dialog'
import { AppText } from '@/components/label/app_text'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { IndexController } from '@/modules/index/controllers/index_controller'
import { isTyping } from '@/platform/typing'
import { Controllers } from '@/state/registry'
import { isTouched, overlay } from '@/utils/overlay'
import { Preferences } from '@/utils/preferences'
import { getForceUpdate, getVantrelDay } from '@/utils/remote_config'
import { logoutApps } from '@/utils/sign_out'
import { cprint, pause } from '@/utils/utility'

/** The tab is looked at before anything stands above it. */
const SETTLING = 2000

/** Finds out whether there is something to tell, and answers what shows it. */
type Look = () => Promise<(() => Promise<unknown>) | undefined>

const greetOnVantrelDay: Look = async () => ((await getVantrelDay()) ? VantrelDayDialog.show : undefined)

const lookAtAccount: Look = async () => {
  const { profile } = session()
  await when(() => !!profile.value || !!profile.error)
  return profile.value?.is_tembrak ? explainTembrakAccount : undefined
}

const lookForUpdate: Look = async () => {
  const update = await getForceUpdate()
  return update.needUpdate ? () => UpdateDialog.show(update) : undefined
}

const onceAStart = [greetOnVantrelDay, lookAtAccount]
const onceASession = [lookForUpdate]

/** Waits until nothing else is open and nobody is writing or tapping. */
async function whenFree(): Promise<void> {
  await when(() => !overlay.dialogs.length)
  if (!isTyping() && !isTouched()) return
  await pause(SETTLING)
  return whenFree()
}

/** Shows one after the other, and none above a dialog that somebody else has opened. */
export async function showStartDialogs(isOver: () => boolean) {
  const looks = Preferences.getVantrelDayDialog() ? onceASession : [...onceAStart, ...onceASession]
  Preferences.addVantrelDayDialog(true)
  const note = (error: unknown) => cprint(error, { errorIn: 'showStartDialogs' })
  for (const found of looks.map((look) => look().catch(note))) {
    const show = await found
    if (!show) continue
    await whenFree()
    if (isOver()) return
    await show()
  }
  await pause(SETTLING)
  if (isOver()) return
  // It is there for as long as the start page, which somebody may have left.
  const index = () => Controllers.find(IndexController)
  // Whoever has no connection now is welcomed at another start.
  const tutorial = await import('@/controllers/tutorial/welcome').catch(note)
  const openTab = (tab: 'feed' | 'explore') => {
    if (tab === 'feed') index().openTab(0, 'view-feed')
    else index().tabIndex = 1
  }
  tutorial?.welcome(openTab, () => index().tabIndex)
}

/** An account of the older event registration is no membership: its session ends, and the account stays. */
async function explainTembrakAccount() {
  await CustomInfoDialog.show('Mohon Maaf, Akun Tidak Valid', {
    image: DirectoryAsset.ktaTembrak,
    subTitle: 'Akun Anda merupakan akun E-Tembrak dan belum ditingkatkan menjadi akun Mervosa Dolvek.',
    subWidget: (
      <AppText style={{ textAlign: 'center' }}>
        Akses penuh fitur Mervosa Dolvek dengan membuat KTA Vantrel Nasional.
      </AppText>
    ),
    isPrimary: true,
    isDismissable: false,
  })
  await logoutApps()
}
