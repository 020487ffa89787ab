import { Lifetime } from './lifetime'

const MANY = 300

/** What lists have told of records in this session: the page that a tap opens begins with it, and loads the rest. */
export class KnownRecords<T> {
  private readonly sessions = new WeakMap<Lifetime, Map<string, T>>()

  note(key: string | number, record: T) {
    const { current } = Lifetime
    const records = this.sessions.get(current) ?? new Map<string, T>()
    this.sessions.set(current, records)
    records.delete(`${key}`)
    records.set(`${key}`, record)
    const [oldest = ''] = records.keys()
    if (records.size > MANY) records.delete(oldest)
    return record
  }

  find = (key: string | number) => this.sessions.get(Lifetime.current)?.get(`${key}`)
}
