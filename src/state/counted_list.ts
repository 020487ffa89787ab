import type { PageQuery } from './list_pages'
import { observed } from './observed'
import { PagedList } from './paged_list'

/** A list whose first page also says how many there are in all, for a line above it. */
export class CountedList<T extends { id: string | number }, C> {
  counts?: C = undefined
  readonly list: PagedList<T>
  private turn = 0

  constructor(load: (query: PageQuery) => Promise<{ rows: T[]; counts: C }>, limit?: number) {
    this.list = new PagedList(async (query) => {
      const turn = query.page === 1 ? ++this.turn : undefined
      const { rows, counts } = await load(query)
      if (turn === this.turn) this.counts = counts
      return rows
    }, limit)
    observed(this)
  }

  /** What its page begins with when it opens again. */
  remember() {
    return this.list.remember()
  }
  recall(rows: T[]) {
    this.list.recall(rows)
  }
}
