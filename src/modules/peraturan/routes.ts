/*
 * Registers one page, imported on demand and marked for `guest`.
 */
import { page } from '@/utils/route'

export const peraturanRoutes = {
  '/peraturan-page': page(() => import('./views/peraturan_page'), { for: 'guest' }),
}
