/** Where somebody left a list, for when they come back to it. */
export type ListPlace = {
  scrolled: number
  /** How many rows are above that: the next one is the first in view. */
  count: number
  heights: Map<string, number>
  /** Leads back to the first row, or this far below it, while the list is shown. */
  toTop?: (below?: number) => void
  /** How far down somebody reads in it now, also while another page covers it. */
  now?: () => number
}

const places = new WeakMap<object, ListPlace>()

export function placeIn(list: object): ListPlace {
  const place = places.get(list) ?? { scrolled: 0, count: 0, heights: new Map() }
  places.set(list, place)
  return place
}

/** What comes next answers another question: it begins at the first row. A search above that stays under the fingers. */
export function toFirstRow(list: object) {
  const place = placeIn(list)
  if (place.count) place.toTop?.()
  Object.assign(place, { scrolled: 0, count: 0 })
}

/** So little may move under somebody who has hardly begun to read. */
const LITTLE = 200

/** Whether a new first row would push away what somebody reads. */
export function isReadFurtherDown(list: object) {
  const { now, scrolled } = placeIn(list)
  return (now?.() ?? scrolled) > LITTLE
}
