import type { ComponentType } from 'react'
import { loadPage } from '@/platform/page_code'
import { Remote } from '@/utils/remote'

type Tab = { default: ComponentType<object> }

const tab = (load: () => Promise<Tab>) => new Remote(() => loadPage(load))
/** One file has both tabs with which people begin: the splash fetches it while the session opens. */
const first = () => import('./first_tabs')

export const exploreTab = tab(async () => ({ default: (await first()).ExplorePage }))
export const feedTab = tab(async () => {
  const { FeedPage, startFeed } = await first()
  // The first posts come while the page is still waiting for the person.
  startFeed()
  return { default: FeedPage }
})
export const profileTab = tab(() => import('@/modules/profile/views/profile_page'))
export const chatTab = tab(() => import('@/modules/chat/views/chat_user_list_page'))
