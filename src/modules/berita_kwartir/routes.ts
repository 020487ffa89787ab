/*
 * Maps addresses to pages that are imported on demand. Five list addresses share one page, which
 * learns from its text argument whose news to show, while the form takes a whole number.
 */
import { text, whole } from '@/state/record'
import { page } from '@/utils/route'

const list = page(() => import('./views/list_berita_kwartir_page'), { for: 'guest', takes: text() })

export const beritaKwartirRoutes = {
  '/list-berita-nasional-page': list,
  '/list-berita-kwarda-page': list,
  '/list-berita-kwarcab-page': list,
  '/list-berita-kwarran-page': list,
  '/list-berita-gudep-page': list,
  '/form-berita-page': page(() => import('./views/form_berita_kwartir_page'), { takes: whole() }),
}
