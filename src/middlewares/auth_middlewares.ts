import { ConfigApps } from '@/config/config_apps'
import { cloud } from '@/platform/cloud/cloud'
import { AnalyticsUtil } from '@/utils/analytics_util'
import { Pages } from '@/utils/page_table'
import { holds } from '@/utils/permissions_utils'
import type { RouteName } from '@/utils/route'

export const AuthMiddlewares = {
  /** The page that opens when this one is asked for: itself, the sign-in, or none where signing in would not help. */
  redirect(name: RouteName): RouteName | undefined {
    AnalyticsUtil.logMenuNav(name)
    const { for: audience = 'members', key } = Pages.of(name)
    if (!cloud.user) return audience === 'everybody' ? name : '/sign-in-back'
    const isGuest = cloud.user.uid === ConfigApps.guestUid
    const mayOpen = !(isGuest && audience === 'members') && (!key || holds(key))
    if (mayOpen) return name
    return isGuest ? '/sign-in-back' : undefined
  },
}
