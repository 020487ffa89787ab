/*
 * Ties the addresses of the specialised units to pages imported on demand; the form also takes a
 * whole number, the id of a unit.
 */
import { whole } from '@/state/record'
import { page } from '@/utils/route'

export const sakaSakoRoutes = {
  '/saka-sako-page': page(() => import('./views/saka_sako_page'), { for: 'guest' }),
  '/filter-saka-sako-page': page(() => import('./views/filter_saka_sako_page'), { for: 'guest' }),
  '/manage-saka-sako-page': page(() => import('./views/manage_saka_sako_page')),
  '/add-saka-sako-page': page(() => import('./views/add_saka_sako_page'), { takes: whole() }),
}
