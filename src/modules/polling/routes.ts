import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const pollingRoutes = {
  '/polling': soon('PollingPage', { for: 'everybody' }),
  '/detail-polling': soon('DetailPollingPage', { for: 'everybody', takes: required(text()) }),
  '/my-polling': soon('MyPollingPage'),
  '/add-polling': soon('AddPollingPage'),
}
