/*
 * Lists the posts of one organisation and has the shared posts controller keep that list up to
 * date between onInit and onClose.
 */
import { posts } from '@/posts/controllers/posts_controller'
import { FeedRepository } from '@/posts/services/feed_repository'
import { PagedList } from '@/state/paged_list'

/** What an organisation posts. */
export class KwartirTweetController {
  private readonly repository = new FeedRepository()
  readonly listFeed = new PagedList((query) => this.repository.getListFeedKwartir(this.id, query), 5)
  private isOpened = false
  private stop = () => {}

  constructor(private readonly id: string) {}

  onInit() {
    this.stop = posts().keepUpToDate(
      this.listFeed,
      ({ tweetType, kwartir }) => tweetType === 'kwartir_tweet' && `${kwartir?.id}` === this.id,
    )
  }
  onClose() {
    this.stop()
  }

  /** Whoever comes back from the news finds the newest posts. */
  open() {
    // The first call just sets the flag; refresh starts with the second.
    if (this.isOpened) this.listFeed.refresh()
    this.isOpened = true
  }
}
