import { isRefusal, orRepeat, orUnsure } from '@/services/repository/unanswered'
import { getTimeNow, isTimeKnown } from '@/utils/clock'
import { KeptPlace } from '@/utils/kept_place'
import { Preferences } from '@/utils/preferences'
import { isSame } from './form'
import { Lifetime } from './lifetime'
import type { Notice } from './run_action'

type Ways<V, I, C> = {
  create: (values: V) => Promise<C>
  /** For back ends that tell the id of what they have created. */
  idOf?: (created: C) => I
  /** Left out for what nobody can change once it is there. */
  edit?: (id: I, values: V) => Promise<unknown>
  /** What `edit` cannot change. */
  fixed?: (keyof V)[]
  /** What the person wants to be there: the ids of records, not the whole. Another wish is a new record, no correction. */
  wish?: (values: V) => unknown
} & (
  | {
      /** The records with these values that the person has made since then. */
      findNew: (values: V, since: Date) => Promise<I[]>
      findAll?: undefined
      /** For what nobody wants twice: under this name the phone keeps what was sent until somebody has answered. */
      keptAs?: string
      /** It belongs to the account, whichever child a parent acts for. */
      isOfAccount?: boolean
    }
  /** For records that do not tell when they were made: all with these values. The new one was not there before. */
  | { findAll: (values: V) => Promise<I[]>; findNew?: undefined; keptAs?: undefined; isOfAccount?: undefined }
)
/** What was sent, by which its record is found where nobody has told the id. */
type Sent<V, I> = { values: V; since: number; others?: I[] }

/** The back end tells times in whole seconds. */
const TOLERANCE = 5000

const FIRST = 'Yang pertama sudah tersimpan, dan tidak semua isinya dapat diubah lagi'
const OTHER = 'Yang dikirim sebelumnya mungkin sudah tersimpan'
const BOTH = `${OTHER} juga. Periksa apakah keduanya diperlukan`

const bare = (value: unknown) => (typeof value === 'string' ? value.trim() : value)

/**
 * Saves what a form holds, as a new record unless there is an `id`. Whoever saves again, after a lost answer or a
 * success, changes the record that is there, and gets no second one.
 */
export class SavedOnce<V, I extends string | number, C = unknown> {
  /** A record for each wish: whoever returns to the first one finds that, too. */
  private readonly wishes = new Map<string, SavedWish<V, I, C>>()
  private current = ''
  private remarks: string[] = []

  constructor(
    private readonly id: I | undefined,
    private readonly ways: Ways<V, I, C>,
  ) {}

  /** Answers the id of the record, unless it is new and the back end does not tell. */
  async save(values: V): Promise<I | undefined> {
    const { id, ways, wishes } = this
    // What was there before is corrected, whatever becomes of it.
    const wish = id === undefined && ways.wish ? JSON.stringify(ways.wish(values), (_, value) => bare(value)) : ''
    const name = ways.keptAs && [ways.keptAs, wish].filter(Boolean).join('.')
    // Its page may have been left while it is on its way, and opened again.
    const underway = name && (Lifetime.current.held.get(name) as SavedWish<V, I, C> | undefined)
    const saved = wishes.get(wish) ?? (underway || new SavedWish(id, ways, name))
    wishes.set(wish, saved)
    this.current = wish
    // What is sent now may look like the answer to what was sent before.
    let hasOther = false
    for (const other of wishes.values()) if (other !== saved && (await other.mayBeThere())) hasOther = true
    const savedId = await saved.save(values).catch((error) => {
      // That may be why.
      if (hasOther && isRefusal(error)) error.message += `. ${OTHER}`
      throw error
    })
    this.remarks = [...(saved.isFirst ? [FIRST] : []), ...(hasOther ? [BOTH] : [])]
    for (const one of wishes.values()) one.isUntold = false
    return savedId
  }

  /** What a person hears after a success: the usual, unless something else is there than what was sent. */
  told = (usual?: Notice): Notice | undefined => {
    if (!this.remarks.length) return usual
    const subTitle = this.remarks.join('. ')
    return typeof usual === 'object' ? { ...usual, subTitle } : subTitle
  }

  /** As `told`, where the page stays open: the same wish is a new record from now on. */
  close(usual?: Notice) {
    this.wishes.delete(this.current)
    return this.told(usual)
  }
}

class SavedWish<V, I extends string | number, C> {
  /** Whether the record stands as it was first sent, though something has been corrected. */
  isFirst = false
  /** It may be there without anybody having said so. */
  isUntold = false
  /** What was created last. */
  private created?: V = undefined
  private sent?: Sent<V, I> = undefined
  private readonly place?: KeptPlace
  private latest: Promise<unknown> = Promise.resolve()

  constructor(
    private id: I | undefined,
    private readonly ways: Ways<V, I, C>,
    private readonly name?: string,
  ) {
    if (!name) return
    const whose = ways.isOfAccount ? Preferences.getUserId : Preferences.getActor
    this.place = new KeptPlace((whose) => `MervosaBox.Unsent.${whose}.${name}`, whose)
    this.sent = JSON.parse(this.place.read() || 'null') ?? undefined
    this.created = this.sent?.values
  }

  /** One after the other. */
  save(values: V): Promise<I | undefined> {
    const { latest, name } = this
    const { held } = Lifetime.current
    const saved = latest.then(() => this.saveNow(values))
    if (name) held.set(name, this)
    this.latest = saved
      .catch(() => {})
      .then(() => {
        if (name) held.delete(name)
      })
    return saved
  }

  private async saveNow(values: V) {
    const { ways } = this
    await this.lookForSent()
    const { id } = this
    if (id === undefined) return this.create(values)
    this.isFirst = this.isStuck(values)
    await ways.edit?.(id, values).catch(orRepeat)
    this.place?.clear()
    return id
  }

  /** Asked for another wish. */
  async mayBeThere() {
    if (!this.isUntold) return false
    try {
      await this.lookForSent()
    } catch {
      return true
    }
    return this.id !== undefined
  }

  private async lookForSent() {
    if (this.sent) this.id = await this.find(this.sent)
    this.sent = undefined
  }

  /** Whether something has been corrected that stays as it was sent first. */
  private isStuck(values: V) {
    const { created } = this
    const { edit, fixed = [] } = this.ways
    if (!created || !values) return false
    if (typeof values !== 'object') return !edit && bare(values) !== bare(created)
    const keys = edit ? fixed : (Object.keys(values) as (keyof V)[])
    return keys.some((key) => !isSame(bare(created[key]), bare(values[key])))
  }

  private async create(values: V) {
    const { create, idOf } = this.ways
    const sent = await this.toBeFound(values)
    this.created = values
    this.isFirst = false
    this.place?.write(JSON.stringify(sent))
    try {
      const created = await create(values)
      this.place?.clear()
      if (idOf) this.id = idOf(created)
      else this.sent = sent
      return this.id
    } catch (error) {
      if (isRefusal(error)) this.place?.clear()
      else Object.assign(this, { sent, isUntold: true })
      return orRepeat(error)
    }
  }

  /** The time tells what is new, where it is that of the back end; else what was there before does. */
  private async toBeFound(values: V): Promise<Sent<V, I>> {
    if (this.ways.findNew && isTimeKnown()) return { values, since: +getTimeNow() - TOLERANCE }
    const sent = { values, since: 0 }
    // Nothing is sent before it is known what was there.
    const others = await this.findAll(sent).catch(orUnsure).catch(orRepeat)
    return { ...sent, others }
  }

  private async find(sent: Sent<V, I>) {
    const { others = [] } = sent
    return (await this.findAll(sent)).find((id) => !others.includes(id))
  }
  private findAll({ values, since }: Sent<V, I>) {
    const { findNew, findAll } = this.ways
    return findNew ? findNew(values, new Date(since)) : findAll(values)
  }
}

const plain = (value: unknown) => `${value ?? ''}`.trim().replace(/^0+(?=\d+$)/, '')

/** Whether a record has what was sent. The back end keeps no blanks around a text, and no zeros before a number. */
export const isAsSent = <T extends object>(record: T, sent: { [K in keyof T]?: unknown }) =>
  Object.entries(sent).every(([key, value]) => plain(record[key as keyof T]) === plain(value))
