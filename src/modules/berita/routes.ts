/*
 * Ties the paths of the news pages to their views and to the argument that each one takes. The
 * views are imported inside functions, so a module loads only once its function is called.
 */
import { required, text, whole } from '@/state/record'
import { page } from '@/utils/route'
import { ManageBeritaArg } from './models/manage_berita_model'

/**
 * `required` marks the pages that cannot do without their argument. The form page takes a plain
 * `whole()`, since no id there means a new article.
 */
export const beritaRoutes = {
  '/berita-page': page(() => import('./views/berita_page'), { for: 'everybody' }),
  '/detail-berita-page': page(() => import('./views/detail_berita_page'), {
    for: 'everybody',
    takes: required(text()),
  }),
  '/search-berita-page': page(() => import('./views/search_berita_page'), { for: 'guest', takes: text() }),
  '/manage-berita-page': page(() => import('./views/manage_berita/manage_berita_page')),
  '/filter-kwartir-berita-page': page(() => import('./views/manage_berita/filter_kwartir_berita_page')),
  '/add-berita-page': page(() => import('./views/manage_berita/add_berita_page'), { takes: whole() }),
  '/detail-manage-berita-page': page(() => import('./views/manage_berita/detail_manage_berita_page'), {
    takes: ManageBeritaArg,
  }),
  '/history-berita-page': page(() => import('./views/manage_berita/history_berita_page'), { takes: required(whole()) }),
}
