import 'tsx/cjs' // lets this file read the one of the app's settings
import type { ExpoConfig } from 'expo/config'
import { version } from './package.json'

const fontOf = (fontFamily: string, file: string, weights: number[]) => ({
  fontFamily,
  fontDefinitions: weights.map((weight) => ({ weight, path: `./assets/fonts/${file}-${weight}.ttf` })),
})
const fonts = [
  fontOf('Open Sans', 'open-sans', [400, 600, 700]),
  fontOf('Baloo 2', 'baloo-2', [400, 600]),
  fontOf('Amaranth', 'amaranth', [400]),
]

const { GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS, CA_CERTIFICATE } = process.env

/** Maps, pictures and Firebase may be absent: the app has something else in their place, or says so. */
const mayLack = /^(googleMaps|map|firebase|noImage|nationalBanner)/

/** Reads them anew each time: an export asks for the first time before it has read .env. */
function readSettings() {
  const file = require.resolve('./src/config/config_apps')
  delete require.cache[file]
  const { ConfigApps, isSandbox }: typeof import('./src/config/config_apps') = require(file)
  const missing = Object.entries(ConfigApps).flatMap(([name, value]) =>
    value || isSandbox || mayLack.test(name) ? [] : `EXPO_PUBLIC_${name.replace(/[A-Z]/g, '_$&').toUpperCase()}`,
  )
  if (missing.length)
    throw new Error(`A build with a back end of its own also needs ${missing.join(', ')}: see .env.example`)
  if (!/^https?:\/\/[^/?#]+\/$/.test(ConfigApps.shareLinkPrefix))
    throw new Error('EXPO_PUBLIC_SHARE_LINK_PREFIX takes a host and a "/" alone: what follows is the key of a post')
  try {
    JSON.parse(ConfigApps.firebase || '{}')
  } catch {
    throw new Error(
      'EXPO_PUBLIC_FIREBASE takes JSON on one line, with double quotes around each name: see .env.example',
    )
  }
  // Links to it open the app, where its site names it. Those to the web site may mean pages that the app does not have.
  return { ...ConfigApps, linkHost: new URL(ConfigApps.dynamicLinkPrefix).host }
}

const firebaseModules = ['App', 'Analytics', 'Auth', 'Crashlytics', 'Firestore', 'Messaging', 'RemoteConfig']
const firebase = [
  [
    'expo-build-properties',
    { ios: { useFrameworks: 'static', forceStaticLinking: firebaseModules.map((name) => `RNFB${name}`) } },
  ],
  // Static frameworks are put together by CocoaPods alone.
  ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  // Children use the app: nobody follows them from one app to the next. More of this is in firebase.json.
  ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
  '@react-native-firebase/auth',
  '@react-native-firebase/crashlytics',
  '@react-native-firebase/messaging',
  '@react-native-google-signin/google-signin',
  'expo-apple-authentication',
]

const withFirebase = [GOOGLE_SERVICES_ANDROID && 'android', GOOGLE_SERVICES_IOS && 'ios']

const photos = 'Mervosa memerlukan foto Anda untuk profil, postingan, dan berkas yang Anda kirim.'
const savedPhotos = 'Mervosa menyimpan gambar yang Anda pilih ke foto Anda.'
const camera = 'Mervosa memerlukan kamera untuk memindai kode QR dan mengambil foto.'
const place = 'Mervosa memerlukan lokasi Anda untuk presensi dan untuk peta.'
/** Apple wants a text for what a library could ask, though the app never does. */
const motion = 'Mervosa memerlukan gerakan ponsel Anda untuk menentukan lokasi dengan tepat.'

if (!/^\d+(\.\d\d?){2}$/.test(version))
  throw new Error(`The version ${version} in package.json gives no build number: write it as 1.2.3`)
/** Stores take each number once, and only a higher one than before: 1.2.3 is 10203. */
const build = version.split('.').reduce((number, part) => 100 * number + Number(part), 0)

const configWith = (settings: ReturnType<typeof readSettings>): ExpoConfig => ({
  name: 'Mervosa',
  slug: 'mervosa',
  scheme: 'mervosa',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/app/icon.png',
  ios: {
    supportsTablet: false,
    bundleIdentifier: settings.iosBundleId,
    buildNumber: `${build}`,
    // The app encrypts with what the phone brings along: the App Store need not ask at each upload.
    config: { usesNonExemptEncryption: false },
    associatedDomains: [`applinks:${settings.linkHost}`],
    googleServicesFile: GOOGLE_SERVICES_IOS || undefined,
    infoPlist: {
      NSPhotoLibraryAddUsageDescription: savedPhotos,
      // Pages stay upright by themselves; a video that fills the screen turns.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
      // What the phone itself shows in the app, such as the menu to paste, is Indonesian on every phone.
      CFBundleDevelopmentRegion: 'id',
      CFBundleLocalizations: ['id'],
      CFBundleAllowMixedLocalizations: false,
    },
  },
  android: {
    package: settings.androidApplicationId,
    versionCode: build,
    // Packages ask for these, but the app draws over no other one, changes the light of its own window only, sees no
    // pictures but those that people choose, and has no advertisements.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_SETTINGS',
      'android.permission.READ_MEDIA_IMAGES',
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
    ],
    googleServicesFile: GOOGLE_SERVICES_ANDROID || undefined,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: settings.linkHost }],
      },
    ],
    adaptiveIcon: { foregroundImage: './assets/app/foreground.png', backgroundColor: '#9550ED' },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    [
      'expo-splash-screen',
      {
        image: './assets/images/logo-splash-default.png',
        imageWidth: 130,
        backgroundColor: '#FAFAFA',
        dark: { image: './assets/images/logo-splash-dark.png', backgroundColor: '#121212' },
      },
    ],
    [
      'expo-font',
      {
        android: { fonts },
        ios: { fonts: fonts.flatMap(({ fontDefinitions }) => fontDefinitions.map(({ path }) => path)) },
      },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-sqlite',
    ['expo-notifications', { icon: './assets/app/notification.png', color: '#9550ED' }],
    ['expo-camera', { cameraPermission: camera, microphonePermission: false, recordAudioAndroid: false }],
    ['expo-image-picker', { photosPermission: photos, cameraPermission: camera, microphonePermission: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: place,
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: motion,
      },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: settings.googleMapsKey }],
    ['expo-audio', { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false }],
    './plugins/with_language',
    './plugins/with_fresh_links',
    ['./plugins/with_firebase', { plugins: firebase, platforms: withFirebase }],
    ...(CA_CERTIFICATE ? [['./plugins/with_certificate', CA_CERTIFICATE] as [string, string]] : []),
  ],
})

export default () => configWith(readSettings())
