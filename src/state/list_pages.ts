export type PageQuery = { page: number; limit: number; keyword: string }

export type Rows<T> = T[] & { sent?: number; lastPage?: number }

/** Back ends have a longest page of their own, whatever they are asked for. None is shorter than this. */
const SHORTEST_PAGE = 10

const LONG_PAGE = 100

/** Notes how many rows the back end sent, also for those that `map` and the like make of them. Some say which page is the last. */
export function sentAs<T>(sent: number, rows: T[], lastPage?: number): T[] {
  const carryOn = (name: 'map' | 'flatMap' | 'filter') => ({
    value: (make: never) => sentAs(sent, Array.prototype[name].call(rows, make), lastPage),
  })
  return Object.defineProperties([...rows], {
    sent: { value: sent },
    lastPage: { value: lastPage },
    map: carryOn('map'),
    flatMap: carryOn('flatMap'),
    filter: carryOn('filter'),
  })
}

export type Page<T> = { page: number; rows: T[]; sent: number; isLast: boolean; lastPage?: number }

/** All rows there are, for whoever looks for one among them. */
export async function allPages<T extends { id?: string | number }>(
  load: (query: PageQuery) => Promise<Rows<T>>,
  keyword = '',
) {
  const all = new Map<T['id'], T>()
  for (let page = 1; ; page++) {
    const rows = await load({ page, limit: LONG_PAGE, keyword })
    const { size } = all
    for (const row of rows) all.set(row.id, row)
    if (all.size === size || !isFollowed(rows, page, LONG_PAGE)) return [...all.values()]
  }
}

export function isFollowed({ sent, length, lastPage }: Rows<unknown>, page: number, limit: number) {
  if (lastPage !== undefined) return page < lastPage
  const isPaged = Number.isFinite(limit)
  return isPaged && (sent ?? length) >= Math.min(limit, SHORTEST_PAGE)
}

export const rowsOf = <T>(pages: Page<T>[]) => pages.flatMap(({ rows }) => rows)

/** How many stand above the first row that was known before. */
export function newIn<T extends { id: string | number }>(rows: T[], known: T[]) {
  const all = once(rows)
  const first = all.findIndex(({ id }) => known.some((row) => row.id === id))
  return first < 0 ? all.length : first
}

/** Some back ends tell the same twice. */
export function once<T extends { id: string | number }>(rows: T[]) {
  const seen = new Set<T['id']>()
  return rows.filter(({ id }) => !seen.has(id) && seen.add(id))
}

export const without = <T extends { id: string | number }>(known: T[], rows: T[]) =>
  rows.filter(({ id }) => !known.some((row) => row.id === id))
