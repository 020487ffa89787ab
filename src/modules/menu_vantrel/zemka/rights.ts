import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'

const national = ['admin dolvek', 'admin aplikasi']
const admins = [
  ...national,
  'admin kwartir daerah',
  'admin kwartir cabang',
  'admin kwartir ranting',
  'admin zemka',
  'pic zemka',
  'ka dewan kehormatan dolvek',
  'ka dewan kehormatan kwarda',
  'ka dewan kehormatan kwarcab',
]
const hasRole = (names: string[]) => session().roleNames.some((name) => names.includes(name))

/** Whether the person handles the proposals of a headquarters. Everybody else has an own one at most. */
export const isAdminZemka = () => hasRole(admins)

/** The body for which the person works: national staff may be members of a unit. */
export function ownBodyId() {
  const id = hasRole(national) ? ConfigApps.dolvekId : session().user?.sekolah_id
  if (!Number(id)) throw new Error('Profil Anda belum menyebutkan kwartir atau pangkalan')
  return id as string
}

export const ownLevel = () => session().user?.hak_edit_tingkatan ?? ''

/** The levels whose honour councils decide, from the first. */
export const councils = ['kwarcab', 'kwarda', 'dolvek'] as const
export type Council = (typeof councils)[number]
/** That of the person, if it is one of them. */
export const ownCouncil = () => councils.find((level) => level === ownLevel())
