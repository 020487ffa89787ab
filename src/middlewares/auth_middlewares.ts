import { ConfigApps } from '@/config/config_apps'
import { cloud } from '@/platform/cloud/cloud'
import { AnalyticsUtil } from '@/utils/analytics_util'
import { BypassRoutes } from '@/utils/bypass_route'
import type { RouteName } from '@/utils/routes'

export const AuthMiddlewares = {
  /** The page that opens when this one is asked for. */
  redirect(route: RouteName): RouteName {
    AnalyticsUtil.logMenuNav(route)
    const isOpen = cloud.user
      ? cloud.user.uid !== ConfigApps.guestUid || !BypassRoutes.ownAccount.includes(route)
      : BypassRoutes.routes.includes(route)
    return isOpen ? route : '/sign-in-back'
  },
}
