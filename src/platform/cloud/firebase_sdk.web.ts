import { initializeApp } from 'firebase/app'
import {
  type Auth,
  browserLocalPersistence,
  browserPopupRedirectResolver,
  initializeAuth,
  inMemoryPersistence,
} from 'firebase/auth'
import { ConfigApps } from '@/config/config_apps'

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
} from 'firebase/auth'
export { fetchAndActivate, getAll, getRemoteConfig } from 'firebase/remote-config'
export type { Auth }

const openApp = (name?: string) => initializeApp(JSON.parse(ConfigApps.firebase ?? '{}'), name)

/** The one that the services without an account use. */
export const startApp = () => void openApp()

/** Somebody who signed in before is known at once: what opens Google's window would first have to be loaded. */
export const reopenPlace = async (name: string) =>
  initializeAuth(openApp(name), { persistence: browserLocalPersistence })

/** Forgets who signs in there with the page, unless `keepPlace` comes first. */
export const openPlace = async (name: string) =>
  initializeAuth(openApp(name), {
    persistence: inMemoryPersistence,
    popupRedirectResolver: browserPopupRedirectResolver,
  })
export const keepPlace = (auth: Auth) => auth.setPersistence(browserLocalPersistence)
/** It remembers who signs in there, and may lack what opens Google's window. */
export const takeAgain = () => undefined
