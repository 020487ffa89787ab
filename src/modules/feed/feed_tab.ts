import type { ComponentType } from 'react'
import { Remote } from '@/utils/remote'

/** Asks for the first posts while the page is still waiting for the person. */
export const feedTab = new Remote<{ default: ComponentType }>(async () => {
  const page = await import('./views/feed_page')
  page.startFeed()
  return page
})
