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
  get isComing() {
    return list.isComing
  },
  reload: () => list.look?.(choose()) ?? list.reload(),
})

const CHANGED = 'Data sudah berubah'

/** Nothing was sent, since nobody could tell whether it still is as it was seen. */
export class UnseenError extends Error {}
export class ChangedError extends UnseenError {
  constructor(message = `${CHANGED}. Silakan periksa kembali`) {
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
/** Addresses of files may be signed anew in each answer. What follows the "?" of a page says where it leads. */
const SIGNATURE = /(https?:\/\/[^\s"'<>?]+\.(?:pdf|jpe?g|png|webp|docx?|xlsx?|pptx?))\?[^\s"'<>]*/gi

/** The same for two answers that tell a person the same, in whichever order. */
function printOf(record: unknown, within: unknown[] = []): string {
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
  if (gone) MessageUtils.general(`${gone} di antaranya sudah berubah, dan tidak ikut dikirim`)
  return left
}

/** Where people have just heard that it has changed. */
const told = new WeakSet<Subject>()
/** How it was when a decision was sent to which nobody has answered, and what that rested on. */
const unanswered = new WeakMap<Subject, { sent: unknown; print: string }>()
/** What such a decision may have led to: nothing more is decided on that before the page is opened anew. */
const doubtful = new WeakMap<Subject, string>()

/** As a method, it does not make one `Seen` unlike another. */
type Part<T> = { of(value: T): unknown }['of']
const printIn = <T>(value?: T, part?: Part<T>) => (value === undefined ? '' : printOf(part ? part(value) : value))

export const mayBeDecided = <T>(subject: Subject<T>, part?: Part<T>) =>
  doubtful.has(subject) && doubtful.get(subject) === printIn(subject.value, part)

/** Something as a person has seen it: what they decide counts for nothing else. */
export class Seen<T = unknown> {
  private print: string
  /** The whole as it was when the decision was sent. */
  private sent?: T = undefined

  /** `part`: what the decision rests on, where that is less than the whole. `shown`: how that stood on the page. */
  constructor(
    private readonly subject: Subject<T>,
    private readonly part?: Part<T>,
    private readonly shown = subject.value,
  ) {
    this.print = printIn(shown, part)
  }

  /** Asks the back end, and ends only if it still is so. */
  async confirm() {
    const { subject, print } = this
    const isTold = told.delete(subject)
    const latest = await this.look()
    this.tellOwn(latest)
    if (latest === print || !latest) return
    // Some records differ in every answer, whatever anybody does: nobody could ever decide on them.
    if (isTold && (await this.look()) !== latest) return
    told.add(subject)
    this.print = latest
    throw new ChangedError()
  }

  /** After a lost answer: what is decided next on the same could count for another office. */
  private tellOwn(latest: string) {
    const { subject, part } = this
    const before = unanswered.get(subject)
    if (!before || printIn(before.sent as T, part) !== before.print) return
    unanswered.delete(subject)
    if (latest === before.print) return
    doubtful.set(subject, latest)
    this.print = latest
    throw new ChangedError(`${CHANGED}, mungkin oleh keputusan Anda sendiri. Silakan periksa kembali`)
  }

  private async look() {
    const { subject, shown } = this
    await (subject.look?.(shown) ?? subject.reload())
    if (subject.error && !subject.isGone) throw new UnseenError(subject.error)
    this.sent = subject.value
    return printIn(subject.value, this.part)
  }

  /** Notes that nobody has answered to a decision on it. */
  leaveOpen() {
    const { subject, sent, part } = this
    unanswered.set(subject, { sent, print: printIn(sent, part) })
  }
}
