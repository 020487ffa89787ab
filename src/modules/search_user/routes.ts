import { text } from '@/utils/record'
import { soon } from '@/utils/route'

export const searchUserRoutes = {
  '/search-user': soon('SearchUserPage', { takes: text() }),
  '/scan-user': soon('ScanUserPage', { for: 'everybody' }),
  '/profile-unregist-page': soon('ProfileUnregistPage'),
}
