import { soon } from '@/utils/route'

export const sakaSakoRoutes = {
  '/saka-sako-page': soon('SakaSakoPage', { for: 'guest' }),
  '/filter-saka-sako-page': soon('FilterSakaSakoPage', { for: 'guest' }),
  '/manage-saka-sako-page': soon('ManageSakaSakoPage'),
  '/add-saka-sako-page': soon('AddSakaSakoPage'),
}
