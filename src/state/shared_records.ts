import { compareStructural, createAtom, type IAtom, runInAction } from 'mobx'

type Keyed = { key: string }

/** MobX copies plain objects that controllers hold; it leaves those of a class as they are. */
class Copy {}

/** One atom serves all fields of a record: one for each would take ten times the memory. */
function told<T extends object>(record: T, atom: IAtom) {
  return new Proxy(record, {
    get(held, field) {
      atom.reportObserved()
      return held[field as keyof T]
    },
    set(held, field, value) {
      if (!compareStructural(held[field as keyof T], value)) {
        held[field as keyof T] = value
        atom.reportChanged()
      }
      return true
    },
  })
}

/** Keeps one copy of each record while anybody shows it, so that a change is there in every list at once. */
export class SharedRecords<T extends Keyed> {
  private readonly copies = new Map<string, WeakRef<T>>()

  find = (key: string) => this.copies.get(key)?.deref()
  clear = () => this.copies.clear()

  /** Answers the one copy, with the news of this one in it. What this one leaves undefined stays. */
  share(record: T): T {
    const known = this.find(record.key)
    if (known) {
      const news = Object.entries(record).filter(([, value]) => value !== undefined)
      runInAction(() => Object.assign(known, Object.fromEntries(news)))
      return known
    }
    const copy = told(Object.assign(new Copy(), record), createAtom(record.key))
    if (record.key) this.copies.set(record.key, new WeakRef(copy))
    return copy
  }
}
