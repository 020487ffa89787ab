import { compareStructural } from 'mobx'
import { GameRepository } from '@/modules/game/services/game_repository'
import { pagesOfPosts } from '@/posts/controllers/posts_controller'
import { FeedRepository } from '@/posts/services/feed_repository'
import { explained } from '@/services/repository/unanswered'
import { doubtShown, refreshShown } from '@/state/shown'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { markRead } from './badge'

const toList = () => Nav.to('/notification-page')

/** Leads from a shared link to the page of what it names, and from a tapped push to that of what it tells of. */
export class OpenNotificationController {
  readonly feedRepository = new FeedRepository()
  private isLeft = false

  /** `kind`: that of the push, or for a link "feed" or "games". */
  constructor(
    private readonly key: string,
    private readonly kind: string,
  ) {}

  onInit() {
    Preferences.updatePopUp(false)
    if (this.kind === 'feed') this.redirectDeepLinkFeed()
    else if (this.kind === 'games') this.redirectGame()
    else this.redirectPagePushNotif()
  }
  onClose() {
    this.isLeft = true
  }

  private async redirectPagePushNotif() {
    const { key, kind } = this
    markRead(key, kind)
    const open = await this.findWay().catch(() => toList)
    if (this.isLeft) return
    Nav.back()
    const top = Nav.opened().at(-1)
    doubtShown()
    open()
    if (!compareStructural(Nav.opened().at(-1), top)) return
    // What it tells of stood open already, as it was before.
    if (Nav.opened().at(-1) !== top) Nav.back()
    refreshShown()
  }

  private async findWay() {
    const { key, kind } = this
    // The table knows pages of every feature: it comes when it is needed.
    const { notices, listed } = await import('../notices')
    const { open, load } = notices[kind] ?? {}
    if (!open || listed.includes(kind)) return toList
    // The page itself says why a record does not come. Beside one that is gone stand others.
    const record = await load?.(key).catch(() => undefined)
    return record === null ? toList : () => open(key, record)
  }

  /** A quiz that is gone leads to the others. */
  private async redirectGame() {
    const quiz = await new GameRepository().getDetailSoal(this.key).catch(() => undefined)
    if (this.isLeft) return
    if (quiz) Nav.replace('/menu-level-page', this.key)
    else Nav.replace('/game-dashboard-page')
  }

  private async redirectDeepLinkFeed() {
    try {
      const { tweetType } = await this.feedRepository.getDetailFeed(this.key)
      if (!this.isLeft) Nav.replace(pagesOfPosts[tweetType] ?? '/feed-detail-page', this.key)
    } catch (error) {
      if (this.isLeft) return
      // Below may stand what the person is writing.
      if (Nav.opened().length > 1) Nav.back()
      else Nav.replaceAll('/index-page')
      MessageUtils.failed(explained(error).message)
    }
  }
}
