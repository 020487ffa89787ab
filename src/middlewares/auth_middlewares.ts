import { cloud } from '@/platform/cloud/cloud'
import { AnalyticsUtil } from '@/utils/analytics_util'
import { BypassRoutes } from '@/utils/bypass_route'
import type { RouteName } from '@/utils/routes'

export const AuthMiddlewares = {
  /** The page that opens when this one is asked for. */
  redirect(route: RouteName): RouteName {
    AnalyticsUtil.logMenuNav(route)
    return cloud.user || BypassRoutes.routes.includes(route) ? route : '/sign-in-back'
  },
}
