/*
 * Puts both steps of adding a child under one key and the list of children under another, the same
 * two that SwitchKtaController passes to definePermissions.
 */
import { page } from '@/utils/route'

export const parentUserRoutes = {
  '/switch-kta-page': page(() => import('./views/switch_kta_page'), { key: 'get-parent-user-switch-account' }),
  '/scan-add-kta': page(() => import('./views/add_kta_page'), { key: 'post-parent-user-addchild' }),
  '/birth-date-add-kta-page': page(() => import('./views/birth_date_add_kta_page'), {
    key: 'post-parent-user-addchild',
  }),
}
