import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const bukuSakuRoutes = {
  '/buku-saku-page': soon('BukuSakuPage', { for: 'everybody' }),
  '/detail-buku-saku-page': soon('DetailBukuSakuPage', { for: 'everybody', takes: required(text()) }),
  '/search-buku-saku-page': soon('SearchBukuSakuPage', { for: 'guest', takes: text() }),
}
