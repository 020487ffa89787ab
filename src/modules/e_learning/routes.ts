/*
 * Leads three paths to the shared bookshelf pages, all with the same fixed collection.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

const fixed = { collection: 'video' } as const

/**
 * The detail page requires a text, while the search page can open without one.
 */
export const eLearningRoutes = {
  '/e-learning-page': page(() => import('@/bookshelf/views/library_page'), { for: 'everybody', fixed }),
  '/detail-e-learning-page': page(() => import('@/bookshelf/views/library_item_page'), {
    for: 'everybody',
    takes: required(text()),
    fixed,
  }),
  '/search-elearning-page': page(() => import('@/bookshelf/views/library_search_page'), {
    for: 'guest',
    takes: text(),
    fixed,
  }),
}
