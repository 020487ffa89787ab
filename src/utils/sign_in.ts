import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'
import { type CloudAccount, CloudError, cloud } from '@/platform/cloud/cloud'
import { PushTopics } from '@/services/push_topics'
import { AuthRepository } from '@/services/repository/auth_repository'
import { endsSignIn, renewSession } from '@/services/repository/tokens'
import { Lifetime } from '@/state/lifetime'
import { LoadingUtils } from './loader'
import { Nav } from './navigation'
import { Pages } from './page_table'
import { type Person, Preferences, type Tokens } from './preferences'
import { getForceLogout } from './remote_config'
import { askForSignIn, leaveNothing } from './sign_out'
import { cprint } from './utility'

/** Somebody who has signed in to the cloud, with all that a session needs. */
type Newcomer = { account: CloudAccount; person: Person; tokens: Tokens; version: Promise<number | undefined> }

/** Asks the back end for a session, and leaves the one that there is alone. */
export async function identify(account: CloudAccount): Promise<Newcomer> {
  const { uid } = account
  const repository = new AuthRepository()
  const exchange = repository.generateToken(account)
  // Why it fails does not matter for an account that nobody knows.
  exchange.catch(() => {})
  // A forced sign-out ends the sessions that began before it, not this one.
  const version = getForceLogout()
  const isGuest = uid === ConfigApps.guestUid
  const person = isGuest ? { uid, userId: uid, idAnggota: '' } : await repository.checkUserExits(uid)
  if (!person) throw new CloudError('unregistered')
  return { account, person, tokens: await exchange, version }
}

/** When it breaks off, whoever was here before is still here, and nobody else is signed in. */
export async function trySignIn<T>(signIn: () => Promise<CloudAccount>, letIn: (account: CloudAccount) => Promise<T>) {
  // Without the overlay: nobody can tell for sure that the window of Google or Apple was closed.
  const account = await Lifetime.current.keep(signIn())
  try {
    return await LoadingUtils.during(() => letIn(account))
  } catch (error) {
    leave(account)
    throw error
  }
}

/** Signs out who has not come in. */
export const leave = (account: CloudAccount) =>
  account !== cloud.user && cloud.signOut(account).catch((error) => cprint(error, { errorIn: 'leave' }))

/** The newcomer takes the place of whoever was here. */
export async function enterApp({ account, person, tokens, ...newcomer }: Newcomer) {
  const version = await newcomer.version
  await cloud.enter(account)
  leaveNothing()
  Preferences.beginSession(person, tokens)
  Preferences.addForceLogout(version)
  // Where somebody came to the sign-in from is where the way leads on.
  const asked = Nav.opened().findLast(({ name }) => !Pages.isWayIn(name))
  Nav.restart('/index-page', asked?.whose && asked.whose !== person.uid ? undefined : asked)
}

/**
 * Goes on with the session of the last time. Answers whether there is one. `isHome`: the way leads to the tabs, which
 * can do with what the account was allowed the last time until its new rights come.
 */
export async function resumeSession(isHome = false) {
  const { user } = cloud
  if (!user) {
    PushTopics.keep([])
    Preferences.endSession()
    return false
  }
  // The tokens of the last time may do for the first answers. Those that find them expired wait for the new ones.
  if (Preferences.isSessionOf(user.uid)) {
    const renewal = renewSession()
    const { profile, readRoles } = session()
    const renewed: Promise<unknown> = renewal.then(() => {
      readRoles()
      if (profile.error) profile.reload()
    })
    // An answer to the old token shows as well that the session goes on.
    const canBegin = isHome && Preferences.getAccessPermissions().length > 0
    const answered = canBegin ? profile.certain() : renewed
    renewed.catch((error) => cprint(error, { errorIn: 'resumeSession' }))
    // One of them is enough. Where both fail, it is the renewal that tells why.
    await Promise.race([renewed.catch(() => answered).catch(() => renewed), answered.catch(() => renewed)])
    return true
  }
  try {
    const { person, tokens } = await identify(user)
    Preferences.beginSession(person, tokens)
    return true
  } catch (error) {
    if (!endsSignIn(error)) throw error
    await askForSignIn(error)
    return false
  }
}
