import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const panduanRoutes = {
  '/panduan-page': soon('PanduanPage', { for: 'everybody' }),
  '/detail-panduan-page': soon('DetailPanduanPage', { for: 'everybody', takes: required(text()) }),
  '/search-buku-panduan-page': soon('SearchBukuPanduanPage', { for: 'guest', takes: text() }),
}
