import { ConfigApps } from '@/config/config_apps'
import type { AccessPermissionsModel } from '@/models/access_permissions_model'
import * as secrets from '@/platform/secrets'
import { store } from '@/platform/store'

const BOX = 'MervosaBox'

const read = (key: string) => store.getItem(`${BOX}.${key}`)
const write = (key: string, value: string) => store.setItem(`${BOX}.${key}`, value)
const readWhole = (key: string) => {
  const value = read(key) ?? ''
  return /^-?\d+$/.test(value) ? Number(value) : undefined
}
const isSet = (key: string) => () => read(key) === 'true'

/** The tours and hints that a person sees once, and the name under which each is remembered. */
const shownOnce = {
  Explore: 'OpenPopupDashboard',
  SkuSkk: 'OpenPopupSKKSKU',
  Diklat: 'OpenPopupDiklat',
  GiatAdmin: 'OpenPopUupGiat',
  GiatPeserta: 'OpenPopUupGiat',
  Berita: 'OpenPopUpBerita',
  Kwartir: 'OpenPopUpKwartir',
  BukuSaku: 'OpenPopUpBukuSaku',
  Panduan: 'OpenPopUpPanduan',
  Buletin: 'OpenPopUpBuletin',
  Presensi: 'OpenPopUpPresensi',
  SakaSako: 'OpenPopUpSakaSako',
  Mutasi: 'OpenPopUpMutasi',
  Berkas: 'OpenPopUpBerkas',
  Trans: 'OpenPopUpTrans',
  Vadozarav: 'OpenPopUpSurat',
  hintKelas: 'OpenDiklat',
  hintPertemuan: 'OpenPresensi',
  hintSurat: 'OpenEsurat',
  hintGaruda: 'OpenVantrelGaruda',
}
export type ShownOnce = keyof typeof shownOnce

/** What the app remembers between two starts. Signing out leaves it all; the next sign-in writes over it. */
export const Preferences = {
  getToken: () => secrets.getItem('TOKEN') ?? ConfigApps.defaultToken,
  addToken: (token: string) => secrets.setItem('TOKEN', token),
  getRefreshTokenToken: () => secrets.getItem('REFRESH_TOKEN') ?? ConfigApps.defaultToken,
  addRefreshToken: (token: string) => secrets.setItem('REFRESH_TOKEN', token),
  getForceLogout: () => read('FORCE_LOGOUT') ?? '1',
  addForceLogout: (version: number) => write('FORCE_LOGOUT', `${version}`),

  getUserId: () => read('UserId') ?? '',
  addUserId: (id: string) => write('UserId', id),
  /** Whose session it was before an account was opened that still has to be set up. */
  getUserIdBefore: () => read('UserIdBefore') ?? undefined,
  addUserIdBefore: (id?: string) =>
    id === undefined ? store.removeItem(`${BOX}.UserIdBefore`) : write('UserIdBefore', id),
  getIdAnggota: () => read('IdAnggota') ?? '',
  addIdAnggota: (id: string) => write('IdAnggota', id),
  getUserType: () => read('TypeUser') ?? '',
  addUserType: (type: 'parent' | 'guest' | 'user') => write('TypeUser', type),
  getAccessPermissions: (): string[] => JSON.parse(read('ACCESS_PERMISSIONS') ?? '[]'),
  addAccessPermissions: (keys: string[]) => write('ACCESS_PERMISSIONS', JSON.stringify(keys)),
  getAccessPermissionName: (): AccessPermissionsModel | undefined =>
    JSON.parse(read('HIVE_ACCESS_PERMISSION_NAME') ?? 'null') ?? undefined,
  addAccessPermissionName: (access: AccessPermissionsModel) =>
    write('HIVE_ACCESS_PERMISSION_NAME', JSON.stringify(access)),

  getQualityImageUpload: () => readWhole('QUALITY'),
  addQualityImageUpload: (quality: number) => write('QUALITY', `${quality}`),
  getLimitNetwork: () => readWhole('LIMIT_NETWORK'),
  addLimitNetwork: (seconds: number) => write('LIMIT_NETWORK', `${seconds}`),
  getVantrelDay: isSet('VantrelDay'),
  addVantrelDay: (isOn: boolean) => write('VantrelDay', `${isOn}`),
  getCustomService: () => read('CustomService') ?? '',
  addCustomService: (phone: string) => write('CustomService', phone),

  isShown: (what: ShownOnce, kind = '') => read(shownOnce[what] + kind) === 'true',
  addShown: (what: ShownOnce, kind = '') => write(shownOnce[what] + kind, 'true'),
  getVantrelDayDialog: isSet('VantrelDayDialog'),
  addVantrelDayDialog: (wasShown: boolean) => write('VantrelDayDialog', `${wasShown}`),
  getPopUpLevel: () => ({ true: true, false: false })[read('OpenPopUpLevel') ?? ''],
  updatePopUp: (state?: boolean) => write('OpenPopUpLevel', `${state}`),
}
