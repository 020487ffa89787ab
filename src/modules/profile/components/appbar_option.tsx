/*
 * Builds the option menus in the bar of a profile. For somebody else the entries come from
 * personOptions, while the own account gets one of two fixed lists, depending on whether a parent
 * is signed in. The entries are made once when the module loads, and each acts only when its run
 * is called.
 */
import { observer } from 'mobx-react-lite'
import { type Option, OptionMenu } from '@/components/submenu/option_menu'
import { personOptions } from '@/components/submenu/person_options'
import { session } from '@/controllers/user_controller'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { EVERYWHERE, isUnderway } from '@/utils/place'
import type { HeaderProps } from './build_header'

/** What can be done about somebody else. */
export const AppbarOtherOption = observer(function AppbarOtherOption({ user }: Pick<HeaderProps, 'user'>) {
  return <OptionMenu items={personOptions(user)} />
})

/** The pages of the own account, and the way out. */
export const AppbarOption = observer(function AppbarOption() {
  // The session is read during render, so the observer can follow a change of isParent.
  return <OptionMenu items={session().isParent ? parentOptions : myOptions} />
})

/**
 * Gives the entries of the own account one colour, so a new one needs only its code, text, icon
 * and action.
 */
const option = (code: string, text: string, icon: Option['icon'], run: () => unknown): Option => ({
  code,
  text,
  icon,
  color: 'primary',
  run,
})

/** What is on its way ends with the session, also for who did not wait and is on another page by now. */
async function signOut() {
  const question = { title: 'Keluar sekarang?', subTitle: 'Masih ada yang dikirim, dan dapat hilang', isRed: true }
  // With nothing under way the question is skipped and the session ends at once. Otherwise it ends
  // only after a yes.
  if (!isUnderway(EVERYWHERE) || (await DialogUtils.showConfirmDialog(question))) await session().logoutCallback()
}

/**
 * These four stand in both lists, and have to be declared before them because the lists are filled
 * as the module loads.
 */
const security = option('security', 'Keamanan', 'password', () => Nav.to('/keamanan-page'))
const user = option('user', 'Pengguna', 'user', () => Nav.to('/pengguna-page'))
const about = option('about', 'Tentang', 'info', () => Nav.to('/info-page'))
const logout = option('logout', 'Keluar', 'logout_bold', signOut)

const myOptions = [
  option('edit-profile', 'Ubah Profil', 'person', () => Nav.to('/change-profile-page')),
  option('privacy', 'Privasi', 'lock', () => Nav.to('/privasi-page')),
  security,
  user,
  option('faq', 'Pusat Bantuan', 'file', () => Nav.to('/faq-page')),
  about,
  logout,
]

/**
 * The navigation is passed on as a callback, which leaves it to the permission check.
 */
const changeKta = () =>
  PermissionsMenuUtils.definePermissions('get-parent-user-switch-account', () => Nav.to('/switch-kta-page'))
const parentOptions = [security, user, about, option('change-kta', 'Ganti KTA', 'swap', changeKta), logout]
