import { pagesOfPosts } from '@/modules/feed/controllers/posts_controller'
import { FeedRepository } from '@/modules/feed/services/feed_repository'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'

/** Leads from a link to the page of the post that it names. */
export class OpenNotificationController {
  readonly feedRepository = new FeedRepository()
  private isLeft = false

  constructor(private readonly key: string) {}

  onInit() {
    Preferences.updatePopUp(false)
    this.redirectDeepLinkFeed()
  }
  onClose() {
    this.isLeft = true
  }

  private async redirectDeepLinkFeed() {
    try {
      const { tweetType } = await this.feedRepository.getDetailFeed(this.key)
      if (!this.isLeft) Nav.replace(pagesOfPosts[tweetType] ?? '/feed-detail-page', this.key)
    } catch (error) {
      if (this.isLeft) return
      Nav.replaceAll('/index-page')
      MessageUtils.failed((error as Error).message)
    }
  }
}
