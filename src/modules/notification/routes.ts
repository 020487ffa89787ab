/*
 * Maps the paths of notifications to views that are imported on demand. Both kinds of shared link
 * open the same view, which tells them apart by the fixed type.
 */
import { required, text } from '@/state/record'
import { given, page } from '@/utils/route'

const link = () => import('./views/open_deep_link_page')
const takes = required(text())

export const notificationRoutes = {
  '/notification-page': page(() => import('./views/notification_page')),
  '/open-notification-page': page(() => import('./views/open_notification_page'), {
    for: 'guest',
    takes: given<{ key: string; type: string }>(),
  }),
  '/open-deep-link-feed-page': page(link, { for: 'guest', takes, fixed: { type: 'feed' } }),
  '/open-deep-link-games-page': page(link, { for: 'guest', takes, fixed: { type: 'games' } }),
}
