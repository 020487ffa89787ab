import type { PageQuery } from './list_pages'
import { PagedList } from './paged_list'

/** The lists of a page's tabs under one search. A list loads when its tab is opened. */
export class PagedTabs<K extends string, T extends { id: string | number }> {
  private readonly lists = new Map<K, PagedList<T>>()
  private keyword = ''
  private isNarrowed = false
  private shown?: K = undefined

  constructor(
    private readonly load: (tab: K, query: PageQuery) => Promise<T[]>,
    private readonly limit?: number,
  ) {}

  of(tab: K) {
    const held = this.lists.get(tab)
    if (held) return held
    const list = new PagedList((query) => this.load(tab, query), this.limit)
    list.keyword = this.keyword
    list.onStart = () => {
      this.shown = tab
    }
    this.lists.set(tab, list)
    return list
  }

  search = (keyword: string) => {
    this.keyword = keyword
    this.isNarrowed = true
    this.forgetHidden()?.search(keyword)
  }

  /** The open tab at once, the others when they are opened again. */
  reload = () => this.forgetHidden()?.reload()
  /** The same behind what is shown, for those who have scrolled down. */
  refresh = () => this.forgetHidden()?.refresh()
  /** The same for another question, such as another filter. */
  renew = () => {
    this.isNarrowed = true
    this.forgetHidden()?.renew()
  }

  /** What its page begins with when it opens again. */
  remember = () => (this.isNarrowed ? undefined : [...this.lists].map(([tab, list]) => [tab, list.remember()] as const))
  recall = (seen: (readonly [tab: K, rows?: T[]])[]) => {
    for (const [tab, rows] of seen) if (rows) this.of(tab).recall(rows)
  }

  private forgetHidden() {
    for (const tab of this.lists.keys()) if (tab !== this.shown) this.lists.delete(tab)
    // The key of a tab for all of them may be empty.
    return this.shown === undefined ? undefined : this.lists.get(this.shown)
  }
}
