/*
 * Opens three bookshelf pages under paths of their own, with one collection fixed for them; the
 * detail page requires a text, the search does not.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

/**
 * Constant, so that its type stays the literal and does not widen to string.
 */
const fixed = { collection: 'buletin' } as const

export const eBuletinRoutes = {
  '/e-buletin-page': page(() => import('@/bookshelf/views/library_page'), { for: 'guest', fixed }),
  '/detail-e-buletin-page': page(() => import('@/bookshelf/views/library_item_page'), {
    for: 'guest',
    takes: required(text()),
    fixed,
  }),
  '/search-ebuletin-page': page(() => import('@/bookshelf/views/library_search_page'), {
    for: 'guest',
    takes: text(),
    fixed,
  }),
}
