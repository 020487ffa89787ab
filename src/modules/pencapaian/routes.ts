/*
 * Registers one page, imported on demand, with the key `get-pencapaian`.
 */
import { page } from '@/utils/route'

export const pencapaianRoutes = {
  '/pencapaian-page': page(() => import('./views/pencapaian_page'), { key: 'get-pencapaian' }),
}
