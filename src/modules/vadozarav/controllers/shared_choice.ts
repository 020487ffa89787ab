import { mergeRows } from '@/state/merged_rows'
import type { Tujuan } from '../models/letter_parts'

type Position = Pick<Tujuan, 'id'>

/** The positions that somebody has chosen, with what colleagues have changed since. */
export class SharedChoice {
  /** What may have been saved without an answer. */
  private sent?: Position[] = undefined

  async idsOf(own: Position[], before: Position[] = [], load: () => Promise<Position[]>) {
    const chosen = mergeRows(own, before, await load(), this.sent)
    this.sent = own
    return chosen.map(({ id }) => id)
  }
}
