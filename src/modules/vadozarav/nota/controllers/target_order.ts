import { Lifetime } from '@/state/lifetime'
import { observed } from '@/state/observed'
import { MessageUtils } from '@/utils/message_utils'
import type { Tujuan } from '../../models/letter_parts'

/** An order that shows at once. Of several that follow each other quickly, only the last is sent. */
export class TargetOrder {
  /** As it was put, until the back end has answered. */
  wanted?: Tujuan[] = undefined
  private isSending = false

  /** `show` keeps what was stored, also where the memo cannot be loaded again. */
  constructor(
    private readonly send: (rows: Tujuan[]) => Promise<unknown>,
    private readonly show: (rows: Tujuan[]) => void,
    private readonly reload: () => Promise<unknown>,
  ) {
    observed(this)
  }

  async put(rows: Tujuan[]) {
    this.wanted = rows
    if (this.isSending) return
    this.isSending = true
    const session = Lifetime.current
    while (this.wanted && !session.isOver) {
      const sent: Tujuan[] = this.wanted
      await this.send(sent).then(
        () => this.show(sent),
        ({ message }) => !session.isOver && MessageUtils.failed(message),
      )
      if (this.wanted === sent) this.wanted = undefined
    }
    this.isSending = false
    if (!session.isOver) await this.reload()
  }
}
