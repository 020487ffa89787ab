/** Where somebody left a list, for when they come back to it. */
export type ListPlace = {
  scrolled: number
  /** How many rows were drawn down to there. */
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

/** So little may move under somebody who has hardly begun to read. */
const LITTLE = 200

/** Whether a new first row would push away what somebody reads. */
export function isReadFurtherDown(list: object) {
  const { now, scrolled } = placeIn(list)
  return (now?.() ?? scrolled) > LITTLE
}
