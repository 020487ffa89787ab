import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const eBuletinRoutes = {
  '/e-buletin-page': soon('EBuletinPage', { for: 'guest' }),
  '/detail-e-buletin-page': soon('DetailEBuletinPage', { for: 'guest', takes: required(text()) }),
  '/search-ebuletin-page': soon('SearchEbuletinPage', { for: 'guest', takes: text() }),
}
