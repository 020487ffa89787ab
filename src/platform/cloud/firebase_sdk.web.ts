import { initializeApp } from 'firebase/app'
import { ConfigApps } from '@/config/config_apps'

export {
  EmailAuthProvider,
  fetchSignInMethodsForEmail,
  getAuth,
  getIdToken,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  signOut,
  updateEmail,
  updatePassword,
} from 'firebase/auth'
export { fetchAndActivate, getAll, getRemoteConfig } from 'firebase/remote-config'

export const startApp = () => initializeApp(JSON.parse(ConfigApps.firebase ?? '{}'))
