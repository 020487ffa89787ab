export { getApp as startApp } from '@react-native-firebase/app'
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
} from '@react-native-firebase/auth'
export { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config'
