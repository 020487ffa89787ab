import { compareStructural, createAtom, type IAtom, runInAction } from 'mobx'

type Keyed = { key: string }

/** MobX copies plain objects that controllers hold; it leaves those of a class as they are. */
class Copy {}

/** Counts questions and changes in the order in which they come. */
let now = 0
/** While an answer is read: when it was asked for. */
let askedAt: number | undefined

/** One atom serves all fields of a record: one for each would take ten times the memory. */
function told<T extends object>(record: T, atom: IAtom) {
  const knownAt = new Map<unknown, number>()
  return new Proxy(record, {
    get(held, field) {
      atom.reportObserved()
      return held[field as keyof T]
    },
    set(held, field, value) {
      if (askedAt !== undefined && askedAt < (knownAt.get(field) ?? 0)) return true
      // Also what stays the same is news: an answer that was asked for earlier may come later.
      knownAt.set(field, askedAt ?? ++now)
      if (compareStructural(held[field as keyof T], value)) return true
      held[field as keyof T] = value
      atom.reportChanged()
      return true
    },
  })
}

/** Keeps one copy of each record while anybody shows it, so that a change is there in every list at once. */
export class SharedRecords<T extends Keyed> {
  private readonly copies = new Map<string, WeakRef<T>>()

  find = (key: string) => this.copies.get(key)?.deref()
  /** One that is shown somewhere and answers this. */
  search(isWanted: (record: T) => boolean) {
    for (const copy of this.copies.values()) {
      const record = copy.deref()
      if (record && isWanted(record)) return record
    }
  }
  clear = () => this.copies.clear()

  /** Reads the answer to what is asked for now: what has been changed before it comes stays as it is. */
  asked(read: (json: unknown) => T) {
    const at = ++now
    const fromJson = (json: unknown) => {
      askedAt = at
      try {
        return read(json)
      } finally {
        askedAt = undefined
      }
    }
    return { fromJson }
  }

  /** Answers the one copy, with the news of this one in it: what it leaves undefined, or holds by default, stays. */
  share(record: T, byDefault: string[] = []): T {
    const known = this.find(record.key)
    if (known) {
      const news = Object.entries(record).filter(([field, value]) => value !== undefined && !byDefault.includes(field))
      runInAction(() => Object.assign(known, Object.fromEntries(news)))
      return known
    }
    const copy = told(Object.assign(new Copy(), record), createAtom(record.key))
    if (record.key) this.copies.set(record.key, new WeakRef(copy))
    return copy
  }
}
