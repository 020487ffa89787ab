import { required, text } from '@/utils/record'
import { given, page, soon } from '@/utils/route'

export const notificationRoutes = {
  '/notification-page': soon('NotificationPage'),
  '/open-notification-page': soon('OpenNotificationPage', {
    for: 'guest',
    takes: given<{ key: string; type: string }>(),
  }),
  '/open-deep-link-feed-page': page(() => import('./views/open_deep_link_page'), {
    for: 'guest',
    takes: required(text()),
  }),
  '/open-deep-link-games-page': soon('OpenDeepLinkPage', { for: 'guest', takes: required(text()) }),
}
