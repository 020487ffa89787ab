import { isRefused, orRepeat } from '@/services/repository/unanswered'
import { getTimeNow } from '@/utils/clock'

type Ways<V, I> = {
  create: (values: V) => Promise<unknown>
  edit: (id: I, values: V) => Promise<unknown>
  /** The record with these values that the person has made since then, if any. */
  find: (values: V, since: Date) => Promise<I | undefined>
}

/** The back end tells times in whole seconds. */
const TOLERANCE = 5000

/**
 * Saves what a form holds, as a new record unless there is an `id`. Whoever tries again after a lost answer changes the
 * record that is there, and gets no second one.
 */
export class SavedOnce<V, I extends string | number> {
  private unanswered?: [values: V, since: Date] = undefined

  constructor(
    private id: I | undefined,
    private readonly ways: Ways<V, I>,
  ) {}

  async save(values: V) {
    const { create, edit, find } = this.ways
    if (this.unanswered) this.id = await find(...this.unanswered)
    this.unanswered = undefined
    if (this.id !== undefined) return edit(this.id, values).catch(orRepeat)
    const since = new Date(+getTimeNow() - TOLERANCE)
    try {
      return await create(values)
    } catch (error) {
      if (!isRefused(error)) this.unanswered = [values, since]
      return orRepeat(error)
    }
  }
}
