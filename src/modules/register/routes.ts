/*
 * Maps the paths of the registration steps to pages that are imported on demand, each open to
 * everybody.
 */
import { page } from '@/utils/route'

/**
 * SetUpController.begin answers two of these paths as plain strings, so a rename must reach it
 * too.
 */
export const registerRoutes = {
  '/register-choose-role': page(() => import('./views/register_choose_role_page'), { for: 'everybody' }),
  '/scan-kta': page(() => import('./views/scan_kta_page'), { for: 'everybody' }),
  '/birth-date-page': page(() => import('./views/birth_date_page'), { for: 'everybody' }),
  '/login-back-page': page(() => import('./views/login_back_page'), { for: 'everybody' }),
  '/set-account-page': page(() => import('./views/set_account_page'), { for: 'everybody' }),
  '/parent-set-account-page': page(() => import('./views/parent_set_account_page'), { for: 'everybody' }),
}
