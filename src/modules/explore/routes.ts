/*
 * Maps the explore path to its page, whose module is imported on demand.
 */
import { page } from '@/utils/route'

export const exploreRoutes = {
  '/explore': page(() => import('./views/explore_page')),
}
