import type { Cloud } from './cloud'
import { CloudError } from './cloud_error'
import { device } from './firebase_device'
import {
  EmailAuthProvider,
  fetchAndActivate,
  fetchSignInMethodsForEmail,
  getAll,
  getAuth,
  getIdToken,
  getRemoteConfig,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  signOut,
  startApp,
  updateEmail,
  updatePassword,
} from './firebase_sdk'

startApp()
const auth = getAuth()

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

function me() {
  if (!auth.currentUser) throw new CloudError('user-not-found')
  return auth.currentUser
}

export const firebaseCloud: Cloud = {
  ...device,
  start: () => auth.authStateReady(),
  get user() {
    const user = auth.currentUser
    return user ? { uid: user.uid, email: user.email ?? '', emailVerified: user.emailVerified } : undefined
  },
  idToken: async () => asked(getIdToken(me())),
  signIn: async (email, password) => void (await asked(signInWithEmailAndPassword(auth, email, password))),
  signInWithGoogle: () => asked(device.signInWithGoogle()),
  signInWithApple: (nonce, digest) => asked(device.signInWithApple(nonce, digest)),
  signOut: () => asked(signOut(auth)),
  async signInAgain(password) {
    if (!password) return asked(device.signInAgainWithGoogle())
    const user = me()
    await asked(reauthenticateWithCredential(user, EmailAuthProvider.credential(user.email ?? '', password)))
  },
  changePassword: async (password) => asked(updatePassword(me(), password)),
  changeEmail: async (email) => asked(updateEmail(me(), email)),
  sendPasswordReset: (email) => asked(sendPasswordResetEmail(auth, email)),
  isEmailInUse: async (email) => (await asked(fetchSignInMethodsForEmail(auth, email))).length > 0,

  async remoteValues() {
    const remote = getRemoteConfig()
    remote.settings = { minimumFetchIntervalMillis: 0, fetchTimeoutMillis: 10_000 }
    await fetchAndActivate(remote)
    return Object.fromEntries(Object.entries(getAll(remote)).map(([key, value]) => [key, value.asString()]))
  },
  documents: async () => (await import('./firebase_documents')).firebaseDocuments,
}
