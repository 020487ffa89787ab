import { observer } from 'mobx-react-lite'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { session } from '@/controllers/user_controller'
import type { ProfileController } from '../controllers/profile_controller'
import { AppbarOption, AppbarOtherOption } from './appbar_option'

/** Stays while the page scrolls: whose it is, and what can be done. */
export const GetAppbarProfile = observer(function GetAppbarProfile({ c }: { c: ProfileController }) {
  const { value: user } = c.profile
  // All guests share one account: whom one of them follows or blocks, all would.
  const hasMenu = user && !session().isGuest
  const menu = hasMenu && (c.isMe ? <AppbarOption /> : <AppbarOtherOption user={user} />)
  return <BottomlessAppBar isPersonal title={user?.userName} actions={menu} />
})
