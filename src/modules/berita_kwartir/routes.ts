import { text } from '@/utils/record'
import { soon } from '@/utils/route'

export const beritaKwartirRoutes = {
  '/list-berita-nasional-page': soon('ListBeritaKwartirPage', { for: 'guest', takes: text() }),
  '/list-berita-kwarda-page': soon('ListBeritaKwartirPage', { for: 'guest', takes: text() }),
  '/list-berita-kwarcab-page': soon('ListBeritaKwartirPage', { for: 'guest', takes: text() }),
  '/list-berita-kwarran-page': soon('ListBeritaKwartirPage', { for: 'guest', takes: text() }),
  '/list-berita-gudep-page': soon('ListBeritaKwartirPage', { for: 'guest', takes: text() }),
  '/form-berita-page': soon('FormBeritaKwartirPage'),
  '/manage-berita-page': soon('ManageBeritaPage'),
  '/detail-manage-berita-page': soon('DetailManageBeritaPage'),
  '/filter-kwartir-berita-page': soon('FilterKwartirBeritaPage'),
  '/history-berita-page': soon('HistoryBeritaPage'),
}
