import { isRefusal } from '@/services/repository/unanswered'
import { observed } from './observed'

/** What has been chosen for the rows of a list, by their numbers, until the back end has it. */
export class Choices<V> {
  private readonly chosen = new Map<number, V>()
  /** Those that were sent, and when that ended: until a later answer tells, the back end may have them. */
  private readonly sent = new Map<number, number>()
  /** An answer that was asked for before a choice knows nothing of it. */
  private readonly chosenAt = new Map<number, number>()

  constructor() {
    observed(this, true)
  }

  /** Comes back after the session's end. */
  get written() {
    return this.size ? [...this.chosen] : undefined
  }
  resume(written: [number, V][]) {
    for (const [id, value] of written) this.chosen.set(id, value)
  }

  get size() {
    return this.chosen.size
  }
  get(id: number) {
    return this.chosen.get(id)
  }

  /** What the page shows anyway is no change, unless something else may have arrived. */
  choose(id: number, value: V, shown?: V) {
    this.chosenAt.set(id, Date.now())
    if (value === shown && !this.sent.has(id)) this.chosen.delete(id)
    else this.chosen.set(id, value)
  }

  /** What the back end has answered to a question of that moment. What others record after that is newer than the choice. */
  settle(id: number, held: V, askedAt: number) {
    if (askedAt < Math.max(this.sent.get(id) ?? 0, this.chosenAt.get(id) ?? 0)) return
    this.sent.delete(id)
    if (this.chosen.get(id) === held) this.chosen.delete(id)
  }

  /** This has been saved for all. What was chosen otherwise is still to be sent. */
  settleAll(value: V) {
    this.forget([...this.chosen].flatMap(([id, chosen]) => (chosen === value ? id : [])))
  }

  /** Something newer has been saved for them. */
  forget(ids: Iterable<number>) {
    for (const id of ids) {
      this.chosen.delete(id)
      this.sent.delete(id)
    }
  }

  async send<T>(work: (chosen: Map<number, V>) => Promise<T>) {
    const chosen = new Map(this.chosen)
    const note = (at: number) => {
      for (const id of chosen.keys()) this.sent.set(id, at)
    }
    note(Number.POSITIVE_INFINITY)
    try {
      const answer = await work(chosen)
      note(Date.now())
      this.forget([...chosen].flatMap(([id, value]) => (this.chosen.get(id) === value ? id : [])))
      return answer
    } catch (error) {
      if (!isRefusal(error)) note(Date.now())
      else for (const id of chosen.keys()) this.sent.delete(id)
      throw error
    }
  }
}
