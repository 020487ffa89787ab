import { cloud } from '@/platform/cloud/cloud'
import { LoadingUtils } from './loader'
import { Nav, type OpenedPage } from './navigation'
import { Preferences } from './preferences'
import { Controllers } from './registry'
import { getForceLogout } from './remote_config'
import { waysIn } from './routes'
import { cprint } from './utility'

/** When it fails nobody is left signed in whom it brought in, and whoever was there before stays. */
export async function trySignIn<T>(signIn: () => Promise<T>) {
  const before = cloud.user?.uid
  try {
    return await LoadingUtils.during(signIn)
  } catch (error) {
    if (cloud.user?.uid !== before) await cloud.signOut().catch((error) => cprint(error, { errorIn: 'signOut' }))
    throw error
  }
}

/** Opens the tabs anew; nothing is left of the account that was shown before, such as the guest's. */
export function openTabs(asked?: OpenedPage) {
  Controllers.endSession()
  Nav.start('/index-page', asked)
}

/** Opens the tabs for the session that this begins. */
export async function enterApp(beginSession: () => Promise<unknown>) {
  // A forced sign-out ends the sessions that began before it, not this one.
  const version = getForceLogout()
  await beginSession()
  Preferences.addForceLogout(await version)
  // Where somebody came to the sign-in from is where the way leads on.
  openTabs(Nav.opened().findLast(({ name }) => !waysIn.includes(name)))
}
