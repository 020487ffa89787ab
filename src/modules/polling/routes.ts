/*
 * Maps each polling path to a page that is imported on demand; the detail page demands a key, the
 * add page also opens without one.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

export const pollingRoutes = {
  '/polling': page(() => import('./views/polling_page'), { for: 'everybody' }),
  '/detail-polling': page(() => import('./views/detail_polling_page'), { for: 'everybody', takes: required(text()) }),
  '/my-polling': page(() => import('./views/my_polling_page')),
  '/add-polling': page(() => import('./views/add_polling_page'), { takes: text() }),
}
