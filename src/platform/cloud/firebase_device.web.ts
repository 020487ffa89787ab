import { getAnalytics, logEvent } from 'firebase/analytics'
import { getApp } from 'firebase/app'
import {
  browserPopupRedirectResolver,
  GoogleAuthProvider,
  OAuthProvider,
  reauthenticateWithPopup,
  signInWithPopup,
} from 'firebase/auth'
import type { FirebaseDevice } from './firebase_device'

const google = new GoogleAuthProvider().setCustomParameters({ prompt: 'select_account' })

export const device: FirebaseDevice = {
  signInWithGoogle: (auth) => signInWithPopup(auth, google),
  // The window that Firebase opens has a nonce of its own.
  signInWithApple: (auth) => signInWithPopup(auth, new OAuthProvider('apple.com')),
  signInAgainWithGoogle: async ({ currentUser }) =>
    currentUser && reauthenticateWithPopup(currentUser, google, browserPopupRedirectResolver),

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
