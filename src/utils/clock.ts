/** How far the clock of this phone is behind that of the back end. */
let behind = 0

/** Each answer of the back end says when it was sent. */
export function hearTime(sentAt: string | null) {
  const time = Date.parse(sentAt ?? '')
  if (time) behind = time - Date.now()
}

/** The time, also on a phone whose clock is wrong. */
export const getTimeNow = () => new Date(Date.now() + behind)
