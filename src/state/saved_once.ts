import { isRefusal, orRepeat, orUnsure } from '@/services/repository/unanswered'
import { getTimeNow } from '@/utils/clock'
import { Preferences } from '@/utils/preferences'
import { isSame } from './form'
import type { Notice } from './run_action'

type Ways<V, I, C> = {
  create: (values: V) => Promise<C>
  /** For back ends that tell the id of what they have created. */
  idOf?: (created: C) => I
  /** Left out for what nobody can change once it is there. */
  edit?: (id: I, values: V) => Promise<unknown>
  /** What `edit` cannot change. */
  fixed?: (keyof V)[]
} & (
  | {
      /** The record with these values that the person has made since then, if any. */
      find: (values: V, since: Date) => Promise<I | undefined>
      findAll?: undefined
      /** For what nobody wants twice: under this name the phone keeps what was sent until somebody has answered. */
      keptAs?: string
    }
  /** For records that do not tell when they were made: all with these values. The new one was not there before. */
  | { findAll: (values: V) => Promise<I[]>; find?: undefined; keptAs?: undefined }
)
type Kept<V> = { values: V; since: number }

/** The back end tells times in whole seconds. */
const TOLERANCE = 5000
const sinceNow = () => +getTimeNow() - TOLERANCE

const FIRST = 'Yang pertama sudah tersimpan, dan tidak semua isinya dapat diubah lagi'

/**
 * Saves what a form holds, as a new record unless there is an `id`. Whoever saves again, after a lost answer or a
 * success, changes the record that is there, and gets no second one.
 */
export class SavedOnce<V, I extends string | number, C = unknown> {
  /** What was created last. */
  private created?: V = undefined
  /** Finds it where nobody has told its id. */
  private find?: () => Promise<I | undefined> = undefined
  private isFirst = false

  constructor(
    private id: I | undefined,
    private readonly ways: Ways<V, I, C>,
  ) {
    const { find, keptAs } = ways
    const kept = keptAs && Preferences.getUnsent<Kept<V>>(Preferences.getUserId(), keptAs)
    if (!kept || !find) return
    this.created = kept.values
    this.find = () => find(kept.values, new Date(kept.since))
  }

  /** Answers the id of the record, unless it is new and the back end does not tell. */
  async save(values: V): Promise<I | undefined> {
    const { ways } = this
    if (this.find) this.id = await this.find()
    this.find = undefined
    this.keep()
    const { id } = this
    if (id === undefined) return this.create(values)
    this.isFirst = this.isStuck(values)
    await ways.edit?.(id, values).catch(orRepeat)
    return id
  }

  /** What a person hears after a success: the usual, unless the record stands as it was first sent. */
  told = (usual?: Notice): Notice | undefined => {
    if (!this.isFirst) return usual
    return typeof usual === 'object' ? { ...usual, subTitle: FIRST } : FIRST
  }

  /** Whether something has been corrected that stays as it was sent first. */
  private isStuck(values: V) {
    const { created } = this
    const { edit, fixed = [] } = this.ways
    if (!created || !values) return false
    if (typeof values !== 'object') return !edit && values !== created
    const keys = edit ? fixed : (Object.keys(values) as (keyof V)[])
    return keys.some((key) => !isSame(created[key], values[key]))
  }

  private async create(values: V) {
    const { create, idOf } = this.ways
    const find = await this.finder(values)
    this.created = values
    this.keep({ values, since: sinceNow() })
    try {
      const created = await create(values)
      this.keep()
      if (idOf) this.id = idOf(created)
      else this.find = find
      return this.id
    } catch (error) {
      if (isRefusal(error)) this.keep()
      else this.find = find
      return orRepeat(error)
    }
  }

  private keep(kept?: Kept<V>) {
    const { keptAs } = this.ways
    if (keptAs) Preferences.addUnsent(Preferences.getUserId(), keptAs, kept)
  }

  private async finder(values: V) {
    const { find, findAll } = this.ways
    const since = sinceNow()
    if (find) return () => find(values, new Date(since))
    // Nothing is sent before it is known what was there.
    const others = await findAll(values).catch(orUnsure).catch(orRepeat)
    return async () => (await findAll(values)).find((id) => !others.includes(id))
  }
}

const plain = (value: unknown) => `${value ?? ''}`.trim().replace(/^0+(?=\d+$)/, '')

/** Whether a record has what was sent. The back end keeps no blanks around a text, and no zeros before a number. */
export const isAsSent = <T extends object>(record: T, sent: { [K in keyof T]?: unknown }) =>
  Object.entries(sent).every(([key, value]) => plain(record[key as keyof T]) === plain(value))
