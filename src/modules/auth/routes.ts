/*
 * Declares the paths for signing in. The welcome page is imported with the routes, the others load
 * on demand; '/resign-in' alone is not marked for everybody.
 */
import { text } from '@/state/record'
import { page, personal } from '@/utils/route'
import * as welcomePage from './views/welcome_page'

export const authRoutes = {
  '/welcome-page': page(async () => welcomePage, { for: 'everybody' }),
  '/sign-in': page(() => import('./views/sign_in_page'), { for: 'everybody' }),
  '/sign-in-back': page(() => import('./views/sign_in_page'), { for: 'everybody' }),
  '/forgot-password': page(() => import('./views/forget_password_page'), { for: 'everybody', takes: personal(text()) }),
  '/resign-in': page(() => import('./views/resign_in_page')),
}
