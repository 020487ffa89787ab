import { cloud } from '@/platform/cloud/cloud'
import { LoadingUtils } from './loader'
import { Nav } from './navigation'
import { Preferences } from './preferences'
import { Controllers } from './registry'
import { getForceLogout } from './remote_config'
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
export function openTabs() {
  Controllers.endSession()
  Nav.replaceAll('/index-page')
}

/** Opens the tabs for the session that this begins. */
export async function enterApp(beginSession: () => Promise<unknown>) {
  // A forced sign-out ends the sessions that began before it, not this one.
  const version = getForceLogout()
  await beginSession()
  Preferences.addForceLogout(await version)
  openTabs()
}
