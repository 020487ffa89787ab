import { onBecomeObserved, onBecomeUnobserved } from 'mobx'
import { pause } from '@/utils/utility'
import { Lifetime } from './lifetime'

type Loaded = {
  error: string
  /** The failure may pass: nobody has said no. */
  isUndecided: boolean
  /** When it was last asked for; 0 once that has failed. */
  askedAt: number
  /** Only what loads it by itself changes it. */
  isSteady?: boolean
  /** The answer that is on its way, or has come. */
  latest?: Promise<unknown>
  refresh(): Promise<unknown> | undefined
}

/** What the open pages show of the back end. */
const shown = new Set<Loaded>()
let changedAt = 0
let doubtedAt = 0
let latest = 0

let now = 0
/** The clock of a phone may stand still, or go back; what happens later has a later moment all the same. */
export const moment = () => {
  now = Math.max(now + 1, Date.now())
  return now
}

/** Whether the page that shows it is the open one. */
const views = new WeakMap<Loaded, () => boolean>()
export function noteView(loaded: Loaded, isOpen: () => boolean) {
  views.set(loaded, isOpen)
  return () => void views.delete(loaded)
}
const isOnOpenPage = (loaded: Loaded) => views.get(loaded)?.() ?? true

/** Nobody asks for the person who has left, also where somebody still waits for an answer. */
export const forgetShown = () => shown.clear()

/** Counts as shown for as long as any view reads this field of it. */
export function noteWhileShown<T extends Loaded>(loaded: T, field: keyof T) {
  onBecomeObserved(loaded, field, () => shown.add(loaded))
  onBecomeUnobserved(loaded, field, () => shown.delete(loaded))
}

/** Whether an answer that was asked for at this moment lacks a change of this person. */
export const isOutrun = (askedAt: number) => askedAt < changedAt

/** Whether it may lack a change, be it one that nobody has confirmed. */
export const isDoubtful = ({ askedAt, isSteady }: Pick<Loaded, 'askedAt' | 'isSteady'>) =>
  askedAt < doubtedAt || (!isSteady && isOutrun(askedAt))

/** Somebody who comes back to a page after longer than this expects what holds now. */
const A_WHILE = 10_000
export const isOld = (loaded: Loaded) => isDoubtful(loaded) || Date.now() - loaded.askedAt > A_WHILE

/** After a change: the answers of before are asked for again where they are shown next. `isSure`: it has been made. */
export function doubtShown(isSure = false) {
  if (isSure) changedAt = moment()
  else doubtedAt = moment()
}

/**
 * After a change that shows on several pages, or whose answer was lost: loads again what the open page shows, until the
 * back end has told what holds. What is not shown now asks for itself when it is.
 */
export async function refreshShown(isSure = false) {
  const session = Lifetime.current
  const turn = ++latest
  const isFailed = ({ askedAt, isUndecided }: Loaded) => !askedAt && isUndecided
  doubtShown(isSure)
  for (const seconds of [0, 3, 10, 30, 60]) {
    await pause(seconds * 1000)
    // A later change asks for all of it by itself.
    if (session.isOver || turn !== latest) return
    const loaded = [...shown].filter((one) => isOnOpenPage(one) && (!seconds || isFailed(one)))
    await Promise.all(loaded.map((one) => (isDoubtful(one) ? one.refresh() : one.latest)))
    if (!loaded.some(isFailed)) return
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
