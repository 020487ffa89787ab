import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const beritaRoutes = {
  '/add-berita-page': soon('AddBeritaPage'),
  '/berita-page': soon('BeritaPage', { for: 'everybody' }),
  '/detail-berita-page': soon('DetailBeritaPage', { for: 'everybody', takes: required(text()) }),
  '/search-berita-page': soon('SearchBeritaPage', { for: 'guest', takes: text() }),
}
