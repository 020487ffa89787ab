import type { View } from 'react-native'
import { capture } from '@/platform/capture'
import type { PickedFile } from '@/platform/files'
import { posts } from '@/posts/controllers/posts_controller'
import { explained } from '@/services/repository/unanswered'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { LevelActivityRepository } from '../services/level_activity_repository'

const WIDTH = 800

/** A post about something that the member has achieved. */
export class PostLevelController {
  readonly pencapaian = new Remote(async () => {
    const all = await new LevelActivityRepository().getPencapaianLevel()
    return all.find(({ id, is_tercapai }) => `${id}` === this.id && is_tercapai === 1) ?? null
  })
  readonly form = new Form({ text: new Field('Isi postingan', '', optional) })
  /** Speaks for the headquarters or unit, not for the person. */
  isKwartir = false

  constructor(private readonly id: string) {}

  chooseSender(isKwartir: boolean) {
    this.isKwartir = isKwartir
  }

  /** Shows the card as it is going to be posted. */
  captureImg(card: View) {
    return runAction({
      run: () => capture(card, 'pencapaian.png', () => WIDTH),
      after: (picture) => Nav.to('/detail-image-page', picture),
    })
  }

  posting(card: View) {
    return runAction({
      permission: 'create-feed-post',
      run: () => capture(card, 'pencapaian.png', () => WIDTH),
      after: (picture) => void this.send(picture),
    })
  }

  /** Before a first post the person is asked something, which no loading overlay may cover. */
  private async send(picture: PickedFile) {
    try {
      const isSent = await posts().send.post(this, this.form.values.text, [picture], this.isKwartir)
      if (!isSent) return
      this.form.keep()
      Nav.back()
    } catch (error) {
      MessageUtils.failed(explained(error).message)
    }
  }
}
