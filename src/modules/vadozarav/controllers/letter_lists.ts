import { observed } from '@/state/observed'
import { PagedTabs } from '@/state/paged_tabs'
import type { Days } from '@/utils/date_time_utils'
import type { LetterQuery } from '../services/vadozarav_repository'

/** The letters of a page: a list for each of its tabs, under one search and one span of days. */
export class LetterLists<K extends string, T extends { id: number }> {
  days?: Days = undefined
  readonly tabs: PagedTabs<K, T>

  constructor(load: (tab: K, query: LetterQuery) => Promise<T[]>) {
    this.tabs = new PagedTabs((tab, query) => load(tab, { ...query, days: this.days }))
    observed(this)
  }

  /** All days, where none are given. */
  narrow(days?: Days) {
    this.days = days
    this.tabs.renew()
  }

  remember() {
    return this.tabs.remember()
  }
  recall(seen: Parameters<PagedTabs<K, T>['recall']>[0]) {
    this.tabs.recall(seen)
  }
}
