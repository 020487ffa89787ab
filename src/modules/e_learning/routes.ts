import { required, text } from '@/utils/record'
import { page } from '@/utils/route'

const fixed = { collection: 'video' } as const

export const eLearningRoutes = {
  '/e-learning-page': page(() => import('@/library/views/library_page'), { for: 'everybody', fixed }),
  '/detail-e-learning-page': page(() => import('@/library/views/library_item_page'), {
    for: 'everybody',
    takes: required(text()),
    fixed,
  }),
  '/search-elearning-page': page(() => import('@/library/views/library_search_page'), {
    for: 'guest',
    takes: text(),
    fixed,
  }),
}
