import { soon } from '@/utils/route'

export const peraturanRoutes = {
  '/peraturan-page': soon('PeraturanPage', { for: 'guest' }),
}
