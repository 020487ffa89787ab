import { useSyncExternalStore } from 'react'

const MINUTE = 60_000

let minutes = 0
const readers = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined

/** One timer serves all: long lists and conversations have a time beside each row. */
function hearMinutes(read: () => void) {
  readers.add(read)
  timer ??= setInterval(() => {
    minutes++
    for (const read of readers) read()
  }, MINUTE)
  return () => {
    readers.delete(read)
    if (readers.size) return
    clearInterval(timer)
    timer = undefined
  }
}

/** Says how long ago something was written, anew each minute. */
export function useAgo<T>(tell: (written: T) => string, written: T) {
  useSyncExternalStore(hearMinutes, () => minutes)
  return tell(written)
}
