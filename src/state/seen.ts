import { MessageUtils } from '@/utils/message_utils'

/** What people decide on, such as a `Remote` or a `PagedList`. */
export type Subject<T = unknown> = {
  readonly value?: T
  readonly error: string
  /** The back end no longer has it, and refuses by itself what needs it. */
  readonly isGone?: boolean
  /** What shows the person's last change is on its way. */
  readonly isComing?: boolean
  reload(): Promise<unknown>
  /** In place of `reload`: brings at least these rows of a list anew. */
  look?(rows: unknown): Promise<unknown>
}

type Row = { id: string | number }

/** What is chosen of a list, as a whole of its own. */
export const chosenIn = <T extends Row>(list: Subject, choose: () => T[]): Subject<T[]> => ({
  get value() {
    return choose()
  },
  get error() {
    return list.error
  },
  reload: () => list.look?.(choose()) ?? list.reload(),
})

const CHANGED = 'Data sudah berubah'

/** Nothing was sent, since nobody could tell whether it still is as it was seen. */
export class UnseenError extends Error {}
export class ChangedError extends UnseenError {
  constructor(message = `${CHANGED}. Silakan periksa kembali, lalu putuskan`) {
    super(message)
  }
}

/** For an edit of what somebody else may have deleted: it would fail however often it is tried. */
export function stillThere<T>(record: T | undefined) {
  if (record === undefined) throw new UnseenError('Data ini sudah dihapus')
  return record
}

/** What goes up by itself. A back end may take down that somebody has read a letter, too. */
const COUNT = /(^|_)count(_|$)|Count$|^(like|shareLink|follower|following)List$|^(updated_at|is_read)$/
/** Addresses of files may be signed anew in each answer. */
const SIGNATURE = /(https?:\/\/[^\s"'<>?]+)\?[^\s"'<>]*/g

/** The same for two answers that tell a person the same, in whichever order. */
export function printOf(record: unknown, within: unknown[] = []): string {
  if (typeof record === 'string') return record.replace(SIGNATURE, '$1')
  if (!(record instanceof Object)) return `${record ?? ''}`
  if (record instanceof Date) return `${+record}`
  // Some records name each other.
  if (within.includes(record)) return ''
  const print = (value: unknown) => printOf(value, [...within, record])
  if (Array.isArray(record)) return JSON.stringify(record.map(print).sort())
  const told = Object.entries(record).flatMap(([name, value]) => {
    const text = COUNT.test(name) ? '' : print(value)
    return text && `${name}: ${text}`
  })
  return JSON.stringify(told.filter(Boolean).sort())
}

const pick = <T>(row: T, keys: (keyof T)[]) => Object.fromEntries(keys.map((key) => [key, row[key]]))

/** One of some rows, by what a question names of it. One that has gone is for the back end to refuse. */
export function rowAmong<T extends Row>(rows: T[], { id }: Row, ...keys: (keyof T)[]) {
  const row = rows.find((one) => one.id === id)
  return row && pick(row, keys)
}

/** The same for a row of a list. */
export const rowIn = <T extends Row>(list: Subject<T[]>, row: T, ...keys: (keyof T)[]) =>
  new Seen(list, (rows) => rowAmong(rows, row, ...keys), [row])

/** Those of many that still are as they were decided on. What others have added meanwhile is not among them. */
export function leftOf<T>(shown: T[], now: T[], ...keys: (keyof T)[]) {
  const known = new Set(now.map((row) => printOf(pick(row, keys))))
  const left = shown.filter((row) => known.has(printOf(pick(row, keys))))
  if (!left.length) throw new ChangedError()
  const gone = shown.length - left.length
  if (gone) MessageUtils.general(`${gone} di antaranya sudah diputuskan oleh orang lain`)
  return left
}

/** Records that are shown as they were before a decision of this person, with the parts of them that it was about. */
const outdated = new WeakMap<object, Set<string>>()
export const isOutdated = (record: unknown) => outdated.has(record as object)
/** Where people have just heard that it has changed. */
const told = new WeakSet<Subject>()
/** How it was when a decision was sent to which nobody has answered. */
const unanswered = new WeakMap<Subject, { thing: string; sent: unknown }>()
/** Where such a decision may have arrived: nothing more is decided before the page is opened anew. */
const doubtful = new WeakSet<Subject>()
export const mayBeDecided = (subject: Subject) => doubtful.has(subject)

/** As a method, it does not make one `Seen` unlike another. */
type Part<T> = { of(value: T): unknown }['of']

/** Something as a person has seen it: what they decide counts for nothing else. */
export class Seen<T = unknown> {
  private print: string
  private isOutdated: boolean
  /** The whole as it was when the decision was sent. */
  private sent?: T = undefined

  /** `part`: what the decision rests on, where that is less than the whole. `shown`: how that stood on the page. */
  constructor(
    private readonly subject: Subject<T>,
    private readonly part?: Part<T>,
    private readonly shown = subject.value,
  ) {
    this.print = this.printIn(shown)
    const isDecided = (parts?: Set<string>) => !!parts && (!part || parts.has('') || parts.has(this.print))
    this.isOutdated = [shown].flat().some((row) => isDecided(outdated.get(row as object)))
  }

  private printIn(value?: T) {
    return value === undefined ? '' : printOf(this.part ? this.part(value) : value)
  }

  /** Asks the back end, and ends only if it still is so. */
  async confirm() {
    const { subject, print } = this
    const isTold = told.delete(subject)
    const latest = await this.look()
    this.tellOwn(latest)
    if (latest === print || !latest || this.isOutdated) return
    // Some records differ in every answer, whatever anybody does: nobody could ever decide on them.
    if (isTold && (await this.look()) !== latest) return
    told.add(subject)
    Object.assign(this, { print: latest, isOutdated: false })
    throw new ChangedError()
  }

  /** One thing of many, such as a badge; nothing for the whole. */
  private get thing() {
    return this.part ? this.print : ''
  }

  /** After a lost answer: what is decided next on the same could count for another office. */
  private tellOwn(latest: string) {
    const { subject, sent, thing } = this
    const before = unanswered.get(subject)
    if (before?.thing !== thing) return
    unanswered.delete(subject)
    if (thing ? latest === thing : !hasMoved(before.sent, sent)) return
    if (!thing) doubtful.add(subject)
    this.print = latest
    throw new ChangedError(`${CHANGED}, mungkin oleh keputusan Anda sendiri. Silakan periksa kembali`)
  }

  private async look() {
    const { subject, shown } = this
    await (subject.look?.(shown) ?? subject.reload())
    if (subject.error && !subject.isGone) throw new UnseenError(subject.error)
    this.sent = subject.value
    return this.printIn(subject.value)
  }

  /** Notes that a decision on it was sent. */
  settle(isSure: boolean) {
    const { subject, sent, shown, part, thing } = this
    if (!isSure) return void unanswered.set(subject, { thing, sent })
    const isMeant = (row: unknown) => row instanceof Object && (!Array.isArray(shown) || !!sameIn(shown, row))
    for (const whole of [shown, sent])
      for (const row of [whole].flat().filter(isMeant) as object[])
        outdated.set(row, new Set(outdated.get(row)).add(part ? this.printIn(whole) : ''))
  }
}

const sameIn = (rows: unknown, row: unknown) => [rows].flat().find((one) => (one as Row)?.id === (row as Row)?.id)

/** Whether something is there still, but not as before. */
const hasMoved = (before: unknown, now: unknown) =>
  [before].flat().some((row) => {
    const same = sameIn(now, row)
    return same !== undefined && printOf(same) !== printOf(row)
  })
