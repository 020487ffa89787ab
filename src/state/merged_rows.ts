type Row = { id?: unknown; file?: string } | null
/**
 * By which a row is known again: a text by itself, though the back end drops the blanks around it, a record by its id, a
 * stored file by its address without what signs it.
 */
const keyOf = (row: unknown) => {
  if (typeof row === 'string') return row.trim()
  return typeof row === 'object' ? ((row as Row)?.id ?? (row as Row)?.file?.split('?')[0]) : row
}
const keysOf = (rows: unknown) => (Array.isArray(rows) ? rows.map(keyOf) : [undefined])

/**
 * What both have made of a list since `before`. Where its rows are not known again, the own one stays.
 * `sent`: what may have been saved meanwhile without an answer. What it has or lacks is no change by others.
 */
export function mergeRows<T>(own: T, before: T, now: T, sent = before): T {
  const [earlier, latest, saved] = [keysOf(before), keysOf(now), keysOf(sent)]
  if (!Array.isArray(own) || !Array.isArray(now) || [...earlier, ...latest].includes(undefined)) return own
  // A file that takes the place of another one stands alone.
  const isLeft = own.some((row) => earlier.includes(keyOf(row)))
  const isReplaced = earlier.length > 0 && !isLeft && own.some((row) => row?.uri)
  if (isReplaced) return own
  const takenOut = earlier.filter((key) => saved.includes(key) && !latest.includes(key))
  // The address by which a stored file was known may have expired since, and answers stand under a question to the letter.
  const isStored = (row: Row | string) => typeof row === 'string' || row?.file
  const fresh = (row: Row | string) => (isStored(row) && now[latest.indexOf(keyOf(row))]) || row
  const kept = own.filter((row) => !takenOut.includes(keyOf(row))).map(fresh)
  const added = now.filter((row) => ![...earlier, ...saved, ...keysOf(own)].includes(keyOf(row)))
  return [...kept, ...added] as T
}
