import { store } from '@/platform/store'
import { cprint } from '@/utils/utility'
import type { Cloud, CloudAccount } from './cloud'
import { CloudError } from './cloud_error'
import { device } from './firebase_device'
import {
  type Auth,
  EmailAuthProvider,
  fetchAndActivate,
  fetchSignInMethodsForEmail,
  getAll,
  getIdToken,
  getRemoteConfig,
  keepPlace,
  openPlace,
  reauthenticateWithCredential,
  reopenPlace,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  signOut,
  startApp,
  takeAgain,
  updatePassword,
  verifyBeforeUpdateEmail,
} from './firebase_sdk'

startApp()

/** Firebase's names for what the app calls otherwise. */
const codes: Record<string, string> = {
  'popup-closed-by-user': 'cancelled',
  'cancelled-popup-request': 'cancelled',
  ERR_REQUEST_CANCELED: 'cancelled',
  'invalid-login-credentials': 'invalid-credential',
}

async function asked<T>(work: Promise<T>) {
  try {
    return await work
  } catch (error) {
    if (error instanceof CloudError) throw error
    const code = `${(error as { code?: string }).code}`.replace('auth/', '')
    throw new CloudError(codes[code] ?? code)
  }
}

class FirebaseAccount implements CloudAccount {
  constructor(readonly auth: Auth) {}

  private get user() {
    if (!this.auth.currentUser) throw new CloudError('user-not-found')
    return this.auth.currentUser
  }
  get uid() {
    return this.user.uid
  }
  get email() {
    return this.user.email ?? ''
  }
  idToken = async () => asked(getIdToken(this.user))
  async signInAgain(password?: string) {
    const { user } = this
    await asked<unknown>(
      password
        ? reauthenticateWithCredential(user, EmailAuthProvider.credential(this.email, password))
        : device.signInAgainWithGoogle(this.auth),
    )
  }
  changePassword = async (password: string) => asked(updatePassword(this.user, password))
  changeEmail = async (email: string) => asked(verifyBeforeUpdateEmail(this.user, email))
}

/**
 * Firebase keeps one account in each place. Every sign-in has a place of its own, so that an attempt that fails costs
 * nobody the session, and one that is answered late replaces nobody.
 */
const PLACE = 'cloud.place'
const FIRST = '[DEFAULT]'
/** Where somebody was signed in when the app started. */
const before = store.getItem(PLACE)
let taken: FirebaseAccount | undefined
let opened = 0
let free: Promise<Auth> | undefined

/** A browser opens Google's window only right after the tap, so the place is there before. */
function prepare() {
  if (free) return free
  const nameOf = (number: number) => (number ? `akun-${number}` : FIRST)
  if (nameOf(opened) === before) opened++
  free = openPlace(nameOf(opened++)).then(inIndonesian)
  free.catch(() => {
    free = undefined
  })
  return free
}

function inIndonesian(auth: Auth) {
  auth.languageCode = 'id'
  return auth
}

async function signInWith(work: (auth: Auth) => Promise<unknown>) {
  const auth = await asked(prepare())
  free = undefined
  try {
    await asked(work(auth))
  } catch (error) {
    free ??= Promise.resolve(auth)
    throw error
  }
  return new FirebaseAccount(auth)
}

async function leavePlace(auth: Auth) {
  await asked(signOut(auth))
  free ??= takeAgain(auth)
}

export const firebaseCloud: Cloud = {
  ...device,
  async start() {
    if (!before || taken) return
    const auth = inIndonesian(await reopenPlace(before))
    await auth.authStateReady()
    taken = new FirebaseAccount(auth)
  },
  get user() {
    return taken?.auth.currentUser ? taken : undefined
  },
  prepareSignIn: () => void prepare().catch(() => {}),
  signIn: (email, password) => signInWith((auth) => signInWithEmailAndPassword(auth, email, password)),
  signInWithGoogle: () => signInWith(device.signInWithGoogle),
  signInWithApple: (nonce, digest) => signInWith((auth) => device.signInWithApple(auth, nonce, digest)),
  async enter(newcomer) {
    const { auth } = newcomer as FirebaseAccount
    await asked(keepPlace(auth))
    const former = taken
    taken = newcomer as FirebaseAccount
    store.setItem(PLACE, auth.app.name)
    if (former) leavePlace(former.auth).catch((error) => cprint(error, { errorIn: 'enter' }))
  },
  async signOut(account = taken) {
    if (!account) return
    if (account === taken) {
      taken = undefined
      store.removeItem(PLACE)
    }
    await leavePlace((account as FirebaseAccount).auth)
  },
  sendPasswordReset: async (email) => asked(sendPasswordResetEmail(await prepare(), email)),
  isEmailInUse: async (email) => (await asked(fetchSignInMethodsForEmail(await prepare(), email))).length > 0,

  async remoteValues() {
    const remote = getRemoteConfig()
    remote.settings = { minimumFetchIntervalMillis: 0, fetchTimeoutMillis: 10_000 }
    await fetchAndActivate(remote)
    return Object.fromEntries(Object.entries(getAll(remote)).map(([key, value]) => [key, value.asString()]))
  },
  async documents() {
    const { documentsOf } = await import('./firebase_documents')
    if (!taken) throw new CloudError('user-not-found')
    return documentsOf(taken.auth)
  },
}
