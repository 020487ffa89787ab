/*
 * Lends the views of the bookshelf to the collection "panduan": list, item and search are shared
 * pages that learn from the fixed prop which collection to show.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

const fixed = { collection: 'panduan' } as const

export const panduanRoutes = {
  '/panduan-page': page(() => import('@/bookshelf/views/library_page'), { for: 'everybody', fixed }),
  '/detail-panduan-page': page(() => import('@/bookshelf/views/library_item_page'), {
    for: 'everybody',
    takes: required(text()),
    fixed,
  }),
  '/search-buku-panduan-page': page(() => import('@/bookshelf/views/library_search_page'), {
    for: 'guest',
    takes: text(),
    fixed,
  }),
}
