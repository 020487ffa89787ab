/*
 * Passes the route of a menu choice on as a screen log.
 */
import { cloud } from '@/platform/cloud/cloud'

export const AnalyticsUtil = { logMenuNav: (route: string) => cloud.logScreen(route) }
