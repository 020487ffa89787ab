import type { ComponentType } from 'react'
import { loadPage } from '@/platform/page_code'
import { Remote } from '@/state/remote'
import { cprint } from '@/utils/utility'

type Tab = { default: ComponentType<object> }

const tab = (load: () => Promise<Tab>) => new Remote(() => loadPage(load))
/** One file has both tabs with which people begin: the splash fetches it while the session opens. */
const first = () => import('./first_tabs')

export const exploreTab = tab(async () => ({ default: (await first()).ExplorePage }))
export const feedTab = tab(async () => ({ default: (await first()).FeedPage }))
/** Greets people, whichever tab they open first. */
export const startExplore = () => first().then(({ explore }) => explore(), cprint)
/** The first posts come while their page is still waiting for the person. */
export const askForPosts = () => first().then(({ startFeed }) => startFeed(), cprint)
export const profileTab = tab(() => import('@/modules/profile/views/profile_page'))
export const chatTab = tab(() => import('@/modules/chat/views/chat_user_list_page'))
