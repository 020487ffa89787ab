/*
 * Ties the scanner and the unregistered profile to their permissions; the profile can't open
 * without its card number.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

export const searchUserRoutes = {
  '/scan-user': page(() => import('./views/scan_user_page'), { key: 'scan_qr_view' }),
  '/profile-unregist-page': page(() => import('./views/profile_unregist_page'), {
    key: 'view-user',
    takes: required(text()),
  }),
}
