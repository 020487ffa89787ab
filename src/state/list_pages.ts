export type PageQuery = { page: number; limit: number; keyword: string }

export type Rows<T> = T[] & { sent?: number; lastPage?: number }

type Row = { id?: string | number }

/** Back ends have a longest page of their own, whatever they are asked for. None is shorter than this. */
const SHORTEST_PAGE = 10

const LONG_PAGE = 100

/** A list whose rows are all left out would go on for as long as the back end has pages. */
const IN_VAIN = 10

/**
 * Notes how many rows the back end sent, also for those that `map` and the like make of them: a short page is the last.
 * A copy has lost it, and costs another question. Some say which page is the last.
 */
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

/** What pages in a row have brought. */
export type Reading<T> = {
  rows: T[]
  first: number
  last: number
  /** A back end may give fewer than it is asked for, or more, and does so on each page. */
  size: number
  /** How many came with the last of them. */
  sent: number
  isLast: boolean
}

/** The pages from one on: so many at once, and more one by one until there is enough. */
export async function readPages<T extends Row>(
  load: (query: PageQuery) => Promise<Rows<T>>,
  query: PageQuery,
  isEnough: (reading: Reading<T>) => boolean,
  atOnce = 1,
): Promise<Reading<T>> {
  const ask = (page: number) => load({ ...query, page })
  const { page: first } = query
  const answers = await Promise.all(Array.from({ length: atOnce }, (_, index) => ask(first + index)))
  const reading: Reading<T> = { rows: [], first, last: first, size: 0, sent: 0, isLast: false }
  for (let inVain = 0; ; reading.last++) {
    const answer = answers.shift() ?? (await ask(reading.last))
    const rows = once([...reading.rows, ...answer])
    inVain = rows.length > reading.rows.length ? 0 : inVain + 1
    // An endpoint without pages gives the same rows again.
    const isEndless = answer.lastPage === undefined && inVain >= (answer.length ? 1 : IN_VAIN)
    reading.rows = rows
    reading.sent = answer.sent ?? answer.length
    reading.size ||= reading.sent
    reading.isLast = isEndless || !isFollowed(answer, reading.last, query.limit)
    if (reading.isLast || (!answers.length && isEnough(reading))) return reading
  }
}

/**
 * All rows there are, for whoever looks for one among them. Where it is known how many, their pages come together. Most
 * lists have enough for a second one; a search finds few.
 */
export async function allPages<T extends Row>(
  load: (query: PageQuery) => Promise<Rows<T>>,
  keyword = '',
  total = Number.POSITIVE_INFINITY,
) {
  const few = keyword ? 1 : 2
  const atOnce = Number.isFinite(total) ? Math.ceil(total / LONG_PAGE) || 1 : few
  const query = { page: 1, limit: LONG_PAGE, keyword }
  // Behind a full page may stand who has come since they were counted.
  const isEnough = ({ rows, sent }: Reading<T>) => rows.length >= total && sent < LONG_PAGE
  return (await readPages(load, query, isEnough, atOnce)).rows
}

function isFollowed({ sent, length, lastPage }: Rows<unknown>, page: number, limit: number) {
  if (lastPage !== undefined) return page < lastPage
  if (!Number.isFinite(limit)) return false
  return sent === undefined ? length > 0 : sent >= Math.min(limit, SHORTEST_PAGE)
}

/** Some back ends tell the same twice. */
export function once<T extends Row>(rows: T[]) {
  const seen = new Set<T['id']>()
  return rows.filter(({ id }) => !seen.has(id) && seen.add(id))
}

export const isAmong =
  (rows: Row[]) =>
  ({ id }: Row) =>
    rows.some((row) => row.id === id)

export const without = <T extends Row>(known: T[], rows: T[]) => rows.filter((row) => !isAmong(known)(row))

/**
 * Pages that have come anew, in their places among the known rows, and apart from them what is left below. Who stood
 * between the rows of a page, or of two in a row, and did not come has left the list. Answers nothing where a page brings
 * few who were known.
 */
export function putAmong<T extends Row>(known: T[], readings: Reading<T>[]) {
  const came = readings.flatMap(({ rows }) => rows)
  const rows: T[] = []
  let above = { page: 0, end: 0, isEnd: false }
  for (const reading of readings) {
    const span = spanOf(reading, known)
    if (!span) return
    if (reading.first > above.page + 1) rows.push(...without(came, known.slice(above.end, span.start)))
    rows.push(...reading.rows)
    above = { page: reading.last, ...span }
  }
  return { rows: once(rows), below: above.isEnd ? [] : without(came, known.slice(above.end)) }
}

/** From where to where the rows of a page stood before. */
function spanOf({ rows, isLast }: Reading<Row>, known: Row[]) {
  const places = rows.map(({ id }) => known.findIndex((row) => row.id === id))
  const found = places.filter((place) => place >= 0).sort((one, other) => one - other)
  const middle = found[found.length >> 1]
  if (middle === undefined) return
  const index = places.indexOf(middle)
  // One that has come from far away, or past others, tells nothing of those between.
  const isNear = (place: number, at: number) =>
    place >= 0 && Math.abs(place - middle) <= 2 * rows.length && Math.sign(place - middle) === Math.sign(at - index)
  const near = places.filter(isNear)
  // Beside many new ones, a single one from far below would take out all that stood above it.
  if (2 * near.length < rows.length) return
  // Behind a new row at its end follows nobody who was known.
  const isEnd = isLast || places.at(-1) === -1
  return { start: near[0] ?? middle, end: (near.at(-1) ?? middle) + 1, isEnd }
}
