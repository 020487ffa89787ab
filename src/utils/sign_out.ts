import { cloud } from '@/platform/cloud/cloud'
import { inTime } from '@/platform/cloud/in_time'
import { clearNotifications } from '@/platform/notifications'
import { PushTopics } from '@/services/push_topics'
import { RequestError } from '@/services/repository/request'
import { Controllers } from '@/state/registry'
import { LoadingUtils } from './loader'
import { MessageUtils } from './message_utils'
import { Nav, type OpenedPage } from './navigation'
import { Pages } from './page_table'
import { type Person, Preferences } from './preferences'
import { cprint } from './utility'

export const ENDED = 'Sesi Anda telah berakhir, silakan masuk lagi'

/** Takes along all that belongs to whoever was here, also when nobody can be told. */
export function leaveNothing() {
  clearNotifications()
  PushTopics.keep([])
  Controllers.endSession()
  Preferences.endSession()
}

/** A parent turns to this child: the tabs open anew, and what is being written for the other one waits for that. */
export function turnTo(child: Person) {
  Controllers.breakOff(Preferences.getActor())
  Preferences.actAs(child)
  Controllers.endSession()
  Nav.restart('/index-page')
}

async function endSession() {
  await inTime(cloud.signOut()).catch((error) => cprint(error, { errorIn: 'endSession' }))
  leaveNothing()
}

/** Who has not asked for it comes back to what was being written: `whose` names them. */
export async function logoutApps(whose = '') {
  LoadingUtils.showLoading()
  Controllers.breakOff(whose)
  await endSession()
  Nav.replaceAll('/welcome-page')
}

/** For a session that nobody takes any more: the same person signs in again, and goes on where that was. */
export async function askForSignIn(refusal?: unknown) {
  const whose = cloud.user?.uid
  const actor = Preferences.getActor()
  // Several requests may learn of it at once.
  if (actor) Controllers.breakOff(actor)
  const opened = Nav.opened()
  const top = opened.at(-1)
  const asked = top?.name === '/splash-page' ? (top.arg as OpenedPage | undefined) : top
  await endSession()
  const isPage = asked && asked.name !== '/index-page'
  // Where pages stood below, the browser's history is not to lead back to them.
  const begin = opened.length > 1 ? Nav.restart : Nav.start
  begin('/welcome-page', isPage ? { ...asked, whose } : { name: '/sign-in-back' })
  // Visitors see it, too: nothing there would ask for the sign-in.
  if (isPage && Pages.of(asked.name).for === 'everybody' && !Pages.isWayIn(asked.name)) Nav.to('/sign-in-back')
  const newEmail = whose && Preferences.getNewEmail(whose)
  if (newEmail) return MessageUtils.general(`Sesi Anda telah berakhir. ${newEmail} berlaku setelah dikonfirmasi`)
  const isText = refusal instanceof RequestError
  MessageUtils.general(isText ? refusal.message : ENDED)
}
