import { onBecomeObserved, onBecomeUnobserved } from 'mobx'
import { pause } from '@/utils/utility'
import { Lifetime } from './lifetime'

type Loaded = {
  error: string
  /** The failure may pass: nobody has said no. */
  isUndecided: boolean
  refresh(): Promise<unknown> | undefined
}

/** What the open pages show of the back end. */
const shown = new Set<Loaded>()
let doubtfulUntil = 0
let latest = 0

/** How many pages stand above the one that shows it. */
const depths = new WeakMap<Loaded, () => number>()
export function noteDepth(loaded: Loaded, depth: () => number) {
  depths.set(loaded, depth)
  return () => void depths.delete(loaded)
}
/** The page to which somebody may return at once is to be ready; those further below ask when they come back. */
const isNear = (loaded: Loaded) => (depths.get(loaded)?.() ?? 0) < 2

/** Nobody asks for the person who has left, also where somebody still waits for an answer. */
export const forgetShown = () => shown.clear()

/** Counts as shown for as long as any view reads this field of it. */
export function noteWhileShown<T extends Loaded>(loaded: T, field: keyof T) {
  onBecomeObserved(loaded, field, () => shown.add(loaded))
  onBecomeUnobserved(loaded, field, () => shown.delete(loaded))
}

/** Whether an answer that was asked for at this moment may lack a change that nobody has confirmed. */
export const isDoubtful = (askedAt: number) => askedAt < doubtfulUntil

/** Somebody who comes back to a page after longer than this expects what holds now. */
const A_WHILE = 10_000
export const isOld = (askedAt: number) => isDoubtful(askedAt) || Date.now() - askedAt > A_WHILE

/** After a change elsewhere: the answers of before are asked for again where they are shown next. */
export const doubtShown = () => {
  doubtfulUntil = Date.now()
}

/**
 * After a change that shows on several pages, or whose answer was lost: loads again what is shown until the back end
 * has told what holds.
 * What is not shown now asks for itself when it is.
 */
export async function refreshShown() {
  const session = Lifetime.current
  const turn = ++latest
  const isOpen = ({ error, isUndecided }: Loaded) => !!error && isUndecided
  doubtShown()
  for (const seconds of [0, 3, 10, 30, 60]) {
    await pause(seconds * 1000)
    // A later change asks for all of it by itself.
    if (session.isOver || turn !== latest) return
    const loaded = [...shown].filter((one) => (seconds ? isOpen(one) : isNear(one)))
    await Promise.all(loaded.map((one) => one.refresh()))
    if (!loaded.some(isOpen)) return
  }
}

/** Loads again what has come into view since now, such as that of the page that opens, and what it is about. */
export function reloadSince(subject?: Loaded) {
  const before = new Set(shown)
  if (subject) before.delete(subject)
  return () => Promise.all([...shown].map((one) => before.has(one) || one.refresh()))
}

/** Whoever tries one thing again means all that has failed beside it. */
export function retryShown() {
  for (const one of shown) if (one.error) one.refresh()
}
