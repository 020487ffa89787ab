/*
 * Opens the general library pages for one collection: the whole, a single item and a search. The
 * views know nothing of the collection beforehand, so each route passes the same fixed value.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

/**
 * The const assertion keeps the literal type 'bukuSaku', where a plain object would widen it to
 * string.
 */
const fixed = { collection: 'bukuSaku' } as const

/**
 * The item page can't do without its text, hence required; the search takes one without insisting
 * on it.
 */
export const bukuSakuRoutes = {
  '/buku-saku-page': page(() => import('@/bookshelf/views/library_page'), { for: 'everybody', fixed }),
  '/detail-buku-saku-page': page(() => import('@/bookshelf/views/library_item_page'), {
    for: 'everybody',
    takes: required(text()),
    fixed,
  }),
  '/search-buku-saku-page': page(() => import('@/bookshelf/views/library_search_page'), {
    for: 'guest',
    takes: text(),
    fixed,
  }),
}
