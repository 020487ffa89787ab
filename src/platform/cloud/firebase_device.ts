import { getAnalytics, logEvent } from '@react-native-firebase/analytics'
import {
  type Auth,
  type AuthCredential,
  GoogleAuthProvider,
  OAuthProvider,
  reauthenticateWithCredential,
  signInWithCredential,
} from '@react-native-firebase/auth'
import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics'
import {
  getInitialNotification,
  getMessaging,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging'
import { GoogleSignin } from '@react-native-google-signin/google-signin'
import * as Apple from 'expo-apple-authentication'
import { ConfigApps } from '@/config/config_apps'
import type { Cloud, PushMessage } from './cloud'
import { CloudError } from './cloud_error'

/** What phones and browsers do each in their own way. */
export type FirebaseDevice = Pick<
  Cloud,
  'subscribe' | 'unsubscribe' | 'listenToPushes' | 'logScreen' | 'reportError'
> & {
  signInWithGoogle(auth: Auth): Promise<unknown>
  signInWithApple(auth: Auth, nonce: string, digest: string): Promise<unknown>
  signInAgainWithGoogle(auth: Auth): Promise<unknown>
}

const messaging = getMessaging()
GoogleSignin.configure({ webClientId: ConfigApps.googleClientId })

async function chooseGoogleAccount() {
  await GoogleSignin.signOut()
  const { data } = await GoogleSignin.signIn()
  if (!data) throw new CloudError('cancelled')
  return GoogleAuthProvider.credential(data.idToken)
}

async function askApple(nonce: string, digest: string): Promise<AuthCredential> {
  const { EMAIL, FULL_NAME } = Apple.AppleAuthenticationScope
  const { identityToken } = await Apple.signInAsync({ requestedScopes: [EMAIL, FULL_NAME], nonce: digest })
  return new OAuthProvider('apple.com').credential({ idToken: identityToken ?? '', rawNonce: nonce })
}

const read = ({ notification, data = {}, from }: RemoteMessage): PushMessage => ({
  title: notification?.title,
  body: notification?.body,
  data,
  topic: /^\/topics\/(.+)/.exec(from ?? '')?.[1],
})

/** The message whose tap started the app, for the first who listens. */
let launch = getInitialNotification(messaging)

export const device: FirebaseDevice = {
  signInWithGoogle: async (auth) => signInWithCredential(auth, await chooseGoogleAccount()),
  signInWithApple: async (auth, nonce, digest) => signInWithCredential(auth, await askApple(nonce, digest)),
  signInAgainWithGoogle: async ({ currentUser }) =>
    currentUser && reauthenticateWithCredential(currentUser, await chooseGoogleAccount()),

  subscribe: (topic) => subscribeToTopic(messaging, topic),
  unsubscribe: (topic) => unsubscribeFromTopic(messaging, topic),
  listenToPushes(listeners) {
    launch.then((message) => message?.notification && listeners.onOpened(read(message)))
    launch = Promise.resolve(null)
    const stops = [
      onMessage(messaging, (message) => listeners.onMessage(read(message))),
      onNotificationOpenedApp(messaging, (message) => listeners.onOpened(read(message))),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  },

  async logScreen(route) {
    logEvent(getAnalytics(), 'screen_view', { screen_name: route, screen_class: route })
    logEvent(getAnalytics(), 'menu_navigated', { value: route })
  },
  reportError: async (error) => recordError(getCrashlytics(), error instanceof Error ? error : new Error(`${error}`)),
}
