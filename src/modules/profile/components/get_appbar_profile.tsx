import { observer } from 'mobx-react-lite'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { session } from '@/controllers/user_controller'
import type { ProfileController } from '../controllers/profile_controller'
import { AppbarOption, AppbarOtherOption } from './appbar_option'

/** Stays while the page scrolls: whose it is, and what can be done. */
export const GetAppbarProfile = observer(function GetAppbarProfile({ c }: { c: ProfileController }) {
  const { value: user } = c.profile
  // Everybody shares the guest's account: nobody changes it, or acts with it.
  const menu = user && !session().isGuest && (c.isMe ? <AppbarOption /> : <AppbarOtherOption c={c} user={user} />)
  return <BottomlessAppBar title={user?.userName} actions={menu} />
})
