/** Without a back end of its own the app talks to the sandbox, and has all that it takes there. */
export const isSandbox = !process.env.EXPO_PUBLIC_API_URL
const apiUrl = process.env.EXPO_PUBLIC_API_URL || process.env.EXPO_PUBLIC_SANDBOX_URL || '/api/'
const inSandbox = (value: string) => (isSandbox ? value : '')

/** The settings of a build. Each comes from the environment: see .env.example. */
export const ConfigApps = {
  apiUrl,
  ssoUrl: process.env.EXPO_PUBLIC_SSO_URL || inSandbox('https://sso.mervosa.test/'),
  webUrl: process.env.EXPO_PUBLIC_WEB_URL || inSandbox('https://mervosa.test/'),
  /** Where the documents of the app itself are, such as the user guide. */
  contentUrl: process.env.EXPO_PUBLIC_CONTENT_URL || inSandbox('files'),
  /** The published copy of the document that explains how awards are proposed. */
  awardGuideUrl: process.env.EXPO_PUBLIC_AWARD_GUIDE_URL || inSandbox('/api/files/pdf/Pengajuan_Penghargaan.pdf'),
  /** Where members write their reports of community service. */
  communityServiceUrl: process.env.EXPO_PUBLIC_COMMUNITY_SERVICE_URL || inSandbox('https://karyabakti.mervosa.test/'),
  /** Who builds the app, as the page about it says. */
  developerName: process.env.EXPO_PUBLIC_DEVELOPER_NAME || inSandbox('tim Mervosa'),
  /** Stands on the pictures that members share of what they have reached. */
  shareFooter: process.env.EXPO_PUBLIC_SHARE_FOOTER || inSandbox('Aplikasi Mervosa Dolvek'),
  chatUrl: process.env.EXPO_PUBLIC_CHAT_URL || 'https://api.whatsapp.com',
  defaultToken: process.env.EXPO_PUBLIC_DEFAULT_TOKEN || inSandbox('sandbox'),
  /** What follows the number of a person where endpoints ask for that in place of a session. */
  basicPassword: process.env.EXPO_PUBLIC_BASIC_PASSWORD || inSandbox('1'),
  guestUid: process.env.EXPO_PUBLIC_GUEST_UID || inSandbox('tamu'),
  guestEmail: process.env.EXPO_PUBLIC_GUEST_EMAIL || inSandbox('tamu@mervosa.test'),
  guestPassword: process.env.EXPO_PUBLIC_GUEST_PASSWORD || inSandbox('mervosa1'),
  dynamicLinkPrefix: process.env.EXPO_PUBLIC_DYNAMIC_LINK_PREFIX || inSandbox('https://link.mervosa.test'),
  /** A shared post is found under this address, followed by its key. */
  shareLinkPrefix: process.env.EXPO_PUBLIC_SHARE_LINK_PREFIX || inSandbox('https://mervosa.test/'),
  androidApplicationId: process.env.EXPO_PUBLIC_ANDROID_APPLICATION_ID || inSandbox('id.mervosa.app'),
  iosBundleId: process.env.EXPO_PUBLIC_IOS_BUNDLE_ID || inSandbox('id.mervosa.app'),
  appStoreId: process.env.EXPO_PUBLIC_APP_STORE_ID || inSandbox('0'),
  mapSearchUrl: process.env.EXPO_PUBLIC_MAP_SEARCH_URL || 'https://www.google.com/maps/search/',
  /** The key of Android's maps, and where the browser gets its own: an address with {z}, {x} and {y}, and its credit. */
  googleMapsKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY,
  mapTilesUrl: process.env.EXPO_PUBLIC_MAP_TILES_URL,
  mapCredit: process.env.EXPO_PUBLIC_MAP_CREDIT,
  /** Shown where a record has no picture; without it, the picture that came with the app. */
  noImageUrl: process.env.EXPO_PUBLIC_NO_IMAGE_URL || '',
  /** Stands above the home of the national headquarters. Where it does not load, the picture of all the others does. */
  nationalBannerUrl: process.env.EXPO_PUBLIC_NATIONAL_BANNER_URL || inSandbox(`${apiUrl}files/foto/upacara-3.webp`),
  /** The account in whose name the back end shows activities that wait to be published. */
  approvalUid: process.env.EXPO_PUBLIC_APPROVAL_UID || inSandbox('nasional'),
  dolvekId: process.env.EXPO_PUBLIC_DOLVEK_ID || inSandbox('91057'),
  superAdminGolId: Number(process.env.EXPO_PUBLIC_SUPER_ADMIN_GOL_ID || inSandbox('209')),
  /** The web settings of the Firebase project as JSON. Phones have theirs in the native build. */
  firebase: process.env.EXPO_PUBLIC_FIREBASE,
  /** The client of the kind "web" with which phones sign in with Google. */
  googleClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID,
}
