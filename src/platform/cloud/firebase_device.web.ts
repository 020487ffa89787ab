import { getAnalytics, logEvent } from 'firebase/analytics'
import { getApp } from 'firebase/app'
import {
  type AuthProvider,
  GoogleAuthProvider,
  getAuth,
  OAuthProvider,
  reauthenticateWithPopup,
  signInWithPopup,
} from 'firebase/auth'
import type { FirebaseDevice } from './firebase_device'

const google = new GoogleAuthProvider().setCustomParameters({ prompt: 'select_account' })
const signIn = async (provider: AuthProvider) => void (await signInWithPopup(getAuth(), provider))

export const device: FirebaseDevice = {
  signInWithGoogle: () => signIn(google),
  // The window that Firebase opens has a nonce of its own.
  signInWithApple: () => signIn(new OAuthProvider('apple.com')),
  async signInAgainWithGoogle() {
    const user = getAuth().currentUser
    if (user) await reauthenticateWithPopup(user, google)
  },

  // Pushes by topic are for phones: a browser cannot subscribe itself.
  async subscribe() {},
  async unsubscribe() {},
  listenToPushes: () => () => {},

  async logScreen(route) {
    if (!getApp().options.measurementId) return
    logEvent(getAnalytics(), 'screen_view', { firebase_screen: route, firebase_screen_class: route })
    logEvent(getAnalytics(), 'menu_navigated', { value: route })
  },
  reportError: async (error) => console.error(error),
}
