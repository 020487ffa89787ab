import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const eLearningRoutes = {
  '/e-learning-page': soon('ELearningPage', { for: 'everybody' }),
  '/search-elearning-page': soon('SearchELearningPage', { for: 'guest', takes: text() }),
  '/detail-e-learning-page': soon('DetailELearningPage', { for: 'everybody', takes: required(text()) }),
}
