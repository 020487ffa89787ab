import type { ComponentType } from 'react'
import { Remote } from '@/utils/remote'

/** The tab that everybody sees first: the splash fetches it while the session opens. */
export const exploreTab = new Remote<{ default: ComponentType }>(() => import('./views/explore_page'))
