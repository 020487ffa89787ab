/** How far the clock of this phone is behind that of the back end. */
let behind = 0
let isKnown = false

/**
 * Each answer of the back end says in which second it was sent, if the browser lets the app read that. While the time
 * can be right by it, nothing changes: it would run backwards between two messages.
 */
export function hearTime(sentAt: string | null, askedAt: number) {
  const time = Date.parse(sentAt ?? '')
  if (!time) return
  isKnown = true
  const ago = +getTimeNow() - time
  if (ago < 0 || ago > Date.now() - askedAt + 1000) behind = time - Date.now()
}

/** The time, also on a phone whose clock is wrong. */
export const getTimeNow = () => new Date(Date.now() + behind)
/** Until the back end has told the time, it is that of this phone, which may be hours off. */
export const isTimeKnown = () => isKnown
