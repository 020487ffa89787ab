import { ConfigApps } from '@/config/config_apps'
import type { TypeUser } from '@/constants/enum'
import type { AccessPermissionsModel } from '@/models/access_permissions_model'
import type { Kta } from '@/models/kta'
import * as secrets from '@/platform/secrets'
import { store } from '@/platform/store'
import { Lifetime } from '@/state/lifetime'

const BOX = 'MervosaBox'

const read = (key: string) => store.getItem(`${BOX}.${key}`)
const write = (key: string, value: string) => store.setItem(`${BOX}.${key}`, value)
const readWhole = (key: string) => {
  const value = read(key) ?? ''
  return /^-?\d+$/.test(value) ? Number(value) : undefined
}
const isSet = (key: string) => () => read(key) === 'true'

type UserType = 'parent' | 'guest' | 'user'

/** What opens the back end to a session, and what the account may do there. */
export type Tokens = { token: string; refreshToken: string; userType: UserType; access: AccessPermissionsModel }
/** Who has signed in to the cloud, and in whose name the session acts. */
export type Person = { uid: string; userId: string; idAnggota: string }

const plain = { getItem: read, setItem: write }

/**
 * A value that ends with the session; an empty one is as good as none. It is read once: another window of this browser
 * may have signed somebody else in since, and a phone's key store may fail.
 */
function ofSession<T>(
  key: string,
  whenAbsent: T,
  { getItem, setItem }: Pick<typeof secrets, 'getItem' | 'setItem'> = plain,
) {
  const isText = typeof whenAbsent === 'string'
  return {
    get() {
      const { held } = Lifetime.current
      if (!held.has(key)) {
        const stored = getItem(key)
        held.set(key, stored ? (isText ? stored : JSON.parse(stored)) : whenAbsent)
      }
      return held.get(key) as T
    },
    set(value: T) {
      Lifetime.current.held.set(key, value)
      setItem(key, isText ? `${value}` : JSON.stringify(value))
    },
    clear() {
      Lifetime.current.held.set(key, whenAbsent)
      if (getItem(key)) setItem(key, '')
    },
  }
}

const session = {
  /** Written first, and cleared first: it tells other windows that what follows is not theirs. */
  owner: ofSession('SessionOf', ''),
  token: ofSession('TOKEN', ConfigApps.defaultToken, secrets),
  refreshToken: ofSession('REFRESH_TOKEN', ConfigApps.defaultToken, secrets),
  userId: ofSession('UserId', ''),
  idAnggota: ofSession('IdAnggota', ''),
  userType: ofSession<string>('TypeUser', ''),
  hasOneChild: ofSession('OneChild', false),
  permissions: ofSession<string[]>('ACCESS_PERMISSIONS', []),
  access: ofSession<AccessPermissionsModel | undefined>('HIVE_ACCESS_PERMISSION_NAME', undefined),
  kta: ofSession<Kta | undefined>('KTA', undefined),
  firstRequests: ofSession<string[]>('FirstRequests', []),
}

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

/** What the app remembers between two starts. */
export const Preferences = {
  beginSession(person: Person, tokens: Tokens) {
    Preferences.actAs(person)
    Preferences.renewSession(tokens)
  },
  /** Other windows begin anew, so that none goes on in another name. */
  actAs({ uid, userId, idAnggota }: Person) {
    session.owner.set(`${uid} ${Date.now()}`)
    session.userId.set(userId)
    Preferences.addIdAnggota(idAnggota)
  },
  renewSession({ token, refreshToken, userType, access }: Tokens) {
    session.token.set(token)
    session.refreshToken.set(refreshToken)
    session.userType.set(userType)
    session.permissions.set(access.roles.flatMap(({ permissions }) => permissions))
    session.access.set(access)
  },
  /** Nothing of it is left for the next person. */
  endSession() {
    for (const value of Object.values(session)) value.clear()
  },
  isSessionOf: (uid: string) => session.owner.get().split(' ')[0] === uid,
  /** Reads again what another window of the same session has written, and answers whether that ended the session. */
  hearChange(key: string | null) {
    Lifetime.current.held.delete(`${key}`.replace(`${BOX}.`, ''))
    return key === null || key === `${BOX}.SessionOf`
  },

  getToken: session.token.get,
  addToken: session.token.set,
  getRefreshTokenToken: session.refreshToken.get,
  addRefreshToken: session.refreshToken.set,
  getForceLogout: () => read('FORCE_LOGOUT') ?? '1',
  /** Left open where nobody could say it at the sign-in. */
  addForceLogout: (version?: number) => write('FORCE_LOGOUT', `${version ?? ''}`),

  getUserId: session.userId.get,
  addUserId: session.userId.set,
  getIdAnggota: session.idAnggota.get,
  addIdAnggota(id: string) {
    session.idAnggota.set(id)
    // A parent has turned to another child, whose card is not known yet.
    if (`${session.kta.get()?.id}` !== id) session.kta.clear()
  },
  getUserType: session.userType.get,
  /** Who acts: a member, or a parent for one child. Empty while nobody has told which child that is. */
  getActor() {
    const [userId, child] = [session.userId.get(), session.idAnggota.get()]
    if (session.userType.get() !== 'parent') return userId
    return userId && child && `${userId}.${child}`
  },
  hasOneChild: session.hasOneChild.get,
  addHasOneChild: session.hasOneChild.set,
  addUserType: session.userType.set as (type: UserType) => void,
  getAccessPermissions: session.permissions.get,
  addAccessPermissions: session.permissions.set,
  getAccessPermissionName: session.access.get,
  addAccessPermissionName: session.access.set,
  getKta: session.kta.get,
  addKta: session.kta.set,
  /** The addresses that the next start asks before the app's code is there. */
  getFirstRequests: session.firstRequests.get,
  addFirstRequests: session.firstRequests.set,

  /** The address that the person still has to confirm by mail. The sign-in with it comes in a session of its own. */
  getNewEmail: (uid: string) => read(`NewEmail.${uid}`) ?? '',
  addNewEmail: (uid: string, email: string) => write(`NewEmail.${uid}`, email),

  /** What somebody has written and not sent. It waits for its writer, also after a sign-out. */
  getUnsent: <T>(whose: string, what: string) => JSON.parse(read(`Unsent.${whose}.${what}`) || 'null') as T | null,
  addUnsent: (whose: string, what: string, written?: object) =>
    write(`Unsent.${whose}.${what}`, written ? JSON.stringify(written) : ''),

  /** Whether this account was opened here, and its owner has not got as far as a name. It outlives sign-outs. */
  getBegun: (uid: string) => read(`Begun.${uid}`) || undefined,
  addBegun: (uid: string, as?: TypeUser) => write(`Begun.${uid}`, as ?? ''),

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
