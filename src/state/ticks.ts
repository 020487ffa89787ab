import { observed } from './observed'

type Row = { id: string | number }

/** Which rows of a list are ticked. They stay so while a search or a page that was not loaded yet hides them. */
export class Ticks<T extends Row> {
  /** In the order of ticking. After "Semua", those that were taken out again. */
  rows: T[]
  isAll = false

  constructor(saved: T[] = []) {
    this.rows = saved
    observed(this)
  }

  /** Everybody without exception: a request can say so and name nobody. */
  get isWhole() {
    return this.isAll && !this.rows.length
  }

  has({ id }: Row) {
    return this.isAll !== this.rows.some((row) => row.id === id)
  }

  toggle(row: T) {
    const others = this.rows.filter(({ id }) => id !== row.id)
    this.rows = others.length < this.rows.length ? others : [...others, row]
  }

  setAll(isAll: boolean) {
    this.isAll = isAll
    this.rows = []
  }

  countIn(total: number) {
    return this.isAll ? total - this.rows.length : this.rows.length
  }

  /** Those that are ticked among all rows there are, also those that the list has not shown. */
  among(all: T[]) {
    return this.isAll ? all.filter(this.has) : this.rows
  }
}
