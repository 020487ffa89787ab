import { getApp, getApps, initializeApp } from '@react-native-firebase/app'
import { type Auth, getAuth } from '@react-native-firebase/auth'

export {
  EmailAuthProvider,
  fetchSignInMethodsForEmail,
  getIdToken,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  signOut,
  updatePassword,
  verifyBeforeUpdateEmail,
} from '@react-native-firebase/auth'
export { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config'
export type { Auth }

export const startApp = () => void getApp()

export async function openPlace(name: string) {
  const opened = getApps().find((app) => app.name === name)
  if (opened) return getAuth(opened)
  // The library insists on settings that a project without a database or files does not have.
  const { databaseURL, storageBucket, ...options } = getApp().options
  const settings = { ...options, databaseURL: databaseURL ?? '', storageBucket: storageBucket ?? '' }
  return getAuth(await initializeApp(settings, name))
}
export const reopenPlace = openPlace
/** Phones keep everybody until the sign-out. */
export const keepPlace = async (_auth: Auth) => {}
export const takeAgain = (auth: Auth): Promise<Auth> | undefined => Promise.resolve(auth)
