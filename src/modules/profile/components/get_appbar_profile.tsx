import { observer } from 'mobx-react-lite'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import type { ProfileController } from '../controllers/profile_controller'
import { AppbarOption, AppbarOtherOption } from './appbar_option'

/** Stays while the page scrolls: whose it is, and what can be done. */
export const GetAppbarProfile = observer(function GetAppbarProfile({ c }: { c: ProfileController }) {
  const { value: user } = c.profile
  const menu = user && (c.isMe ? <AppbarOption /> : <AppbarOtherOption c={c} user={user} />)
  return <BottomlessAppBar isPersonal title={user?.userName} actions={menu} />
})
