export type PageQuery = { page: number; limit: number; keyword: string }

export type Rows<T> = T[] & { sent?: number; lastPage?: number }

type Row = { id?: string | number }

/** Back ends have a longest page of their own, whatever they are asked for. None is shorter than this. */
const SHORTEST_PAGE = 10

const LONG_PAGE = 100

/** A list whose rows are all left out would go on for as long as the back end has pages. */
const IN_VAIN = 10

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

/** What pages in a row have brought, down to this one. */
export type Reading<T> = {
  rows: T[]
  page: number
  /** A back end may give fewer than it is asked for, or more, and does so on each page. */
  size: number
  /** How many came with the last of them. */
  sent: number
  isLast: boolean
}

/** The pages from one on, until there is enough. One after the other: some answers carry counts from one to the next. */
export async function readPages<T extends Row>(
  load: (query: PageQuery) => Promise<Rows<T>>,
  query: PageQuery,
  isEnough: (reading: Reading<T>) => boolean,
): Promise<Reading<T>> {
  const reading: Reading<T> = { rows: [], page: query.page, size: 0, sent: 0, isLast: false }
  for (let inVain = 0; ; reading.page++) {
    const answer = await load({ ...query, page: reading.page })
    const rows = once([...reading.rows, ...answer])
    inVain = rows.length > reading.rows.length ? 0 : inVain + 1
    // An endpoint without pages gives the same rows again.
    const isEndless = answer.lastPage === undefined && inVain >= (answer.length ? 1 : IN_VAIN)
    reading.rows = rows
    reading.sent = answer.sent ?? answer.length
    reading.size ||= reading.sent
    reading.isLast = isEndless || !isFollowed(answer, reading.page, query.limit)
    if (reading.isLast || isEnough(reading)) return reading
  }
}

/** All rows there are, for whoever looks for one among them. */
export async function allPages<T extends Row>(load: (query: PageQuery) => Promise<Rows<T>>, keyword = '') {
  return (await readPages(load, { page: 1, limit: LONG_PAGE, keyword }, () => false)).rows
}

function isFollowed({ sent, length, lastPage }: Rows<unknown>, page: number, limit: number) {
  if (lastPage !== undefined) return page < lastPage
  const isPaged = Number.isFinite(limit)
  return isPaged && (sent ?? length) >= Math.min(limit, SHORTEST_PAGE)
}

/** Some back ends tell the same twice. */
export function once<T extends Row>(rows: T[]) {
  const seen = new Set<T['id']>()
  return rows.filter(({ id }) => !seen.has(id) && seen.add(id))
}

export const without = <T extends Row>(known: T[], rows: T[]) =>
  rows.filter(({ id }) => !known.some((row) => row.id === id))

/**
 * A page that has come anew, in its place among the known rows: those that stood between its own and did not come with
 * them have left the list, as have all below the last page. Answers nothing where none of them is known.
 */
export function putAmong<T extends Row>(known: T[], page: T[], isLast: boolean) {
  const places = page.map(({ id }) => known.findIndex((row) => row.id === id)).filter((place) => place >= 0)
  const middle = [...places].sort((one, other) => one - other)[places.length >> 1]
  if (middle === undefined) return
  const index = places.indexOf(middle)
  // One that has come from far away, or past others, tells nothing of those between.
  const isNear = (place: number) => Math.abs(place - middle) <= 2 * page.length
  const near = places.filter((place, at) => isNear(place) && Math.sign(place - middle) === Math.sign(at - index))
  const above = without(page, known.slice(0, near[0]))
  const below = isLast ? [] : without(page, known.slice((near.at(-1) ?? middle) + 1))
  return { rows: [...above, ...page, ...below], below: below.length }
}
