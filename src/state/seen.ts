import type { PagedList } from './paged_list'

/** What people decide on, such as a `Remote` or a `PagedList`. */
export type Subject<T = unknown> = {
  readonly value?: T
  readonly error: string
  /** The back end no longer has it, and refuses by itself what needs it. */
  readonly isGone?: boolean
  reload(): Promise<unknown>
  /** In place of `reload`, where that would bring less than what is shown. */
  look?(seen?: unknown): Promise<unknown>
}

type Row = { id: string | number }

/** One row of a list, as it is shown. `rowsIn` finds the list in a larger record. */
export const rowIn = <T>(list: Subject<T>, row: Row, rowsIn = (value: T) => value as Row[]) =>
  new Seen(list, (value: T) => rowsIn(value).find(({ id }) => id === row.id), row)

/** What is chosen of a list, as a whole of its own. */
export const chosenIn = <T extends Row>(
  list: Subject & Partial<Pick<PagedList<T>, 'renewAll'>>,
  choose: () => T[],
): Subject<T[]> => ({
  get value() {
    return choose()
  },
  get error() {
    return list.error
  },
  reload: list.renewAll ?? list.reload,
  look: () => (list.renewAll ? list.renewAll(choose()) : list.reload()),
})

/** Nothing was sent, since nobody could tell whether it still is as it was seen. */
export class UnseenError extends Error {}
export class ChangedError extends UnseenError {}

/** For an edit of what somebody else may have deleted: it would fail however often it is tried. */
export function stillThere<T>(record: T | undefined) {
  if (record === undefined) throw new UnseenError('Data ini sudah dihapus')
  return record
}

/** What goes up by itself. A back end may take down that somebody has read a letter, too. */
const COUNT = /(^|_)count(_|$)|Count$|^(like|shareLink|follower|following)List$|^(updated_at|is_read)$/
/** Addresses of files may be signed anew in each answer. */
const SIGNATURE = /(https?:\/\/[^\s"'<>?]+)\?[^\s"'<>]*/g

/** The same for two answers that tell a person the same. */
export function printOf(record: unknown) {
  const met = new Set()
  const print = JSON.stringify(record, (name, value) => {
    if (COUNT.test(name) || met.has(value)) return undefined
    if (typeof value === 'string') return value.replace(SIGNATURE, '$1')
    // Some records name each other.
    if (value instanceof Object) met.add(value)
    return value
  })
  return print ?? ''
}

/** What the open pages offer decisions on. */
const offered = new Set<Subject>()
export function offer(subject: Subject) {
  offered.add(subject)
  return () => void offered.delete(subject)
}
export const reloadOffered = () => Promise.all([...offered].map((subject) => subject.reload()))

const printsOf = (value: unknown) => (Array.isArray(value) ? value : [value]).map(printOf)

/** A decision that was sent, and the record as it was then. Without an answer it may have been made. */
export type Outcome = { record: unknown; isSure: boolean }
const outcomes = new WeakMap<Subject, Outcome>()
export const outcomeOf = (subject: Subject) => outcomes.get(subject)

/** Records that are shown as they were before a decision of this person. */
const outdated = new WeakSet<object>()
export const isOutdated = (record: unknown) => record instanceof Object && outdated.has(record)
/** How it was when people heard that it has changed: who decides again means that, and nothing that came later. */
const told = new WeakMap<Subject, Set<string>>()

/** Something as a person has seen it: what they decide counts for nothing else. */
export class Seen {
  private readonly prints: Set<string>
  private readonly isOutdated: boolean
  /** The whole as it was when the decision was sent. */
  private sent: unknown = undefined

  /** `part`: what the decision is about, where that is less than the whole. `shown`: how it stood on the page. */
  constructor(
    private readonly subject: Subject,
    private readonly part: (value: never) => unknown = (value) => value,
    shown?: unknown,
  ) {
    const seen = shown ?? this.now
    this.prints = new Set(printsOf(seen))
    this.isOutdated = isOutdated(seen)
  }

  private get now() {
    const { value } = this.subject
    return value === undefined ? undefined : this.part(value as never)
  }

  /** Asks the back end, and ends only if it still is so. What a list of many pages no longer brings has not changed. */
  async confirm() {
    const { subject, prints, isOutdated } = this
    const heard = told.get(subject)
    told.delete(subject)
    const latest = await this.look()
    // What is gone may be gone by the own decision, to which nobody has answered.
    const isOwn = outcomes.get(subject)?.isSure === false
    // Of what was chosen, others may have decided all.
    const isLeft = latest.length > 0 || !prints.size || isOwn
    const isOutOfView = this.now === undefined && (!!subject.look || isOwn)
    const isSame = isOutOfView || latest.every((print) => prints.has(print) || heard?.has(print))
    if (isLeft && (isSame || isOutdated)) return
    // Some records differ in every answer, whatever anybody does: nobody could ever decide on them.
    if (isLeft && heard && `${await this.look()}` !== `${latest}`) return
    told.set(subject, new Set(latest))
    throw new ChangedError('Data sudah berubah. Silakan periksa kembali, lalu putuskan')
  }

  private async look() {
    const { subject, now } = this
    await (subject.look ? subject.look(now) : subject.reload())
    if (subject.error && !subject.isGone) throw new UnseenError(subject.error)
    this.sent = subject.value
    return printsOf(this.now)
  }

  /** Notes that a decision on it was sent. */
  settle(isSure: boolean) {
    const { subject, sent } = this
    outcomes.set(subject, { record: sent, isSure })
    // Without an answer, a change may be this very decision.
    if (!isSure) return
    for (const record of [sent, sent && this.part(sent as never)]) if (record instanceof Object) outdated.add(record)
  }
}
