import { bodyIds, ownBodies } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { Preferences } from '@/utils/preferences'
import { levelOf } from './rights'

const officeRoles = ['tata usaha dolvek', 'tata usaha kwarda', 'tata usaha kwarcab']
const letterRoles = [
  ...officeRoles,
  'konseptor kwarda',
  'konseptor kwarcab',
  'admin kwartir daerah',
  'admin kwartir cabang',
  'kepala sekretariat kwarda',
  'kepala sekretariat kwarcab',
  'sekretaris bidang kwarda',
  'sekretaris bidang kwarcab',
  'dkd',
  'dkc',
]

const hasOneOf = (roles: string[]) => roles.some((role) => session().roleNames.includes(role))
export const isTataUsaha = () => hasOneOf(officeRoles)
export const isVadozaravUser = () => hasOneOf(letterRoles)

export const ownRoles = () => (Preferences.getAccessPermissionName()?.roles ?? []).map(({ name = '' }) => name)

/** Where the signed-in person handles letters. Ask once the profile is here. */
export function office() {
  const roles = ownRoles()
  const { user } = session()
  const level = levelOf(roles, user)
  return { roles, level, isKwartir: level !== 'dolvek' }
}

/** Whether a regional headquarters acts on it there: some have an office at the national one, too. */
export const isKwartirAt = (posisi = '') => office().isKwartir && !posisi.endsWith(' Dolvek')

/** The number of the body for which the person writes letters. */
export async function ownBody() {
  const { user } = session()
  const { level } = office()
  if (!user) return ''
  if (user.sekolah_id !== 'null') return user.sekolah_id
  return level === 'dolvek' ? '' : ((await bodyIds(ownBodies(user)))[level] ?? '')
}

/** The national headquarters asks for its lists without its number. */
export const ownUnit = async () => (office().isKwartir ? ownBody() : undefined)

/** Who may register letters and write new ones. */
export const mayRegister = () => isVadozaravUser() && !ownRoles().some((role) => ['DKD', 'DKC'].includes(role))
