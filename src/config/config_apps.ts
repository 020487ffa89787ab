/** The settings of a build. Each comes from the environment (see .env.example); without them the app uses its sandbox. */
export const ConfigApps = {
  apiUrl: process.env.EXPO_PUBLIC_API_URL ?? '/api/',
  ssoUrl: process.env.EXPO_PUBLIC_SSO_URL ?? 'https://sso.mervosa.test/',
  webUrl: process.env.EXPO_PUBLIC_WEB_URL ?? 'https://mervosa.test/',
  defaultToken: process.env.EXPO_PUBLIC_DEFAULT_TOKEN ?? 'sandbox',
  guestUid: process.env.EXPO_PUBLIC_GUEST_UID ?? 'tamu',
  guestEmail: process.env.EXPO_PUBLIC_GUEST_EMAIL ?? 'tamu@mervosa.test',
  guestPassword: process.env.EXPO_PUBLIC_GUEST_PASSWORD ?? 'pramuka1',
  dynamicLinkPrefix: process.env.EXPO_PUBLIC_DYNAMIC_LINK_PREFIX ?? 'https://link.mervosa.test',
  dolvekId: process.env.EXPO_PUBLIC_DOLVEK_ID ?? '91057',
  superAdminGolId: Number(process.env.EXPO_PUBLIC_SUPER_ADMIN_GOL_ID ?? 209),
  /** The project's web settings as JSON. Phones read theirs from the files of the native build. */
  firebase: process.env.EXPO_PUBLIC_FIREBASE,
}
