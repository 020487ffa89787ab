import { Platform } from 'react-native'
import { ConfigApps } from '@/config/config_apps'

/** In the browser the back end may be where the app is. */
const fullAddress = (address: string) => new URL(address, new URL(ConfigApps.apiUrl, globalThis.location?.href)).href

export const NetworkHelper = {
  baseUrl: ConfigApps.apiUrl,
  termconditions: `${ConfigApps.webUrl}termscondition`,
  privacypolucy: `${ConfigApps.webUrl}privacypolicy`,
  formregister: `${ConfigApps.ssoUrl}${Platform.OS === 'ios' ? 'pendaftaran-anggota-ios' : 'pendaftaran-anggota'}`,
  /** Where somebody without a membership number gets one. */
  formDaftarAnggota: `${ConfigApps.ssoUrl}form-daftar-anggota`,
  /** The full address of a document of the app itself. */
  guide: (name: string) => fullAddress(`${ConfigApps.contentUrl}/pdf/${name}`),
  awardGuide: () => fullAddress(ConfigApps.awardGuideUrl),
}
