import { reaction } from 'mobx'
import { session } from '@/controllers/user_controller'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { FeedRepository } from '@/posts/services/feed_repository'
import { type PageQuery, without } from '@/state/list_pages'
import { placeIn } from '@/state/list_place'
import { PagedList } from '@/state/paged_list'
import { cprint } from '@/utils/utility'

const LIMIT = 10
const JUST_NOW = 20_000

/** The home feed. It lasts as long as the session, so that a return to its tab finds the posts again. */
export class FeedController {
  readonly feedRepository = new FeedRepository()
  readonly listFeed = new PagedList((query) => this.load(query), LIMIT)
  /** There are posts that the list does not show yet: they wait until the reader wants to see them. */
  hasNewer = false
  private askedAt = 0
  private stops: (() => void)[] = []

  onInit() {
    this.stops = [
      posts().keepUpToDate(this.listFeed, ({ parentkey }) => !parentkey, true, this.lookAbove),
      reaction(() => session().follows, this.onFollowed),
    ]
  }
  onClose() {
    for (const stop of this.stops) stop()
  }

  /** Asks for the first posts before the tab is opened. */
  askAhead() {
    this.askedAt = Date.now()
    this.listFeed.start()
  }

  /** Brings the newest posts whenever the tab is opened. Who reads further down keeps the place. */
  async open() {
    const { listFeed, askedAt } = this
    this.askedAt = 0
    if (!listFeed.rows.length || Date.now() - askedAt < JUST_NOW) return
    return placeIn(listFeed).scrolled ? this.lookAbove() : listFeed.reload()
  }

  private async lookAbove() {
    const { listFeed } = this
    try {
      const newest = await this.feedRepository.getListFeed({ page: 1, limit: LIMIT })
      this.hasNewer = without(listFeed.rows, newest).length > 0
    } catch (error) {
      cprint(error, { errorIn: 'getListFeed' })
    }
  }

  /** Some show their posts to followers alone. */
  private onFollowed() {
    const { listFeed } = this
    if (!listFeed.isKnown) return
    listFeed.remove(...listFeed.rows.filter(posts().isPrivate))
    listFeed.refresh()
  }

  /** Leads to the newest posts. */
  toTop() {
    placeIn(this.listFeed).toTop?.()
    this.listFeed.reload()
  }

  refresh() {
    session().getProfileMe()
    return this.listFeed.reload()
  }

  /** The first post of each run of one kind stands under the name of that kind. */
  isFirstOfKind({ key }: FeedModel) {
    return this.firstOfKind.has(key)
  }

  private get firstOfKind() {
    const { rows } = this.listFeed
    const first = rows.filter(({ tweetType }, index) => tweetType !== rows[index - 1]?.tweetType)
    return new Set(first.map(({ key }) => key))
  }

  private async load(query: PageQuery) {
    const found = await this.feedRepository.getListFeed(query)
    if (query.page === 1) this.hasNewer = false
    // The back end may have answered before it knew whom the person blocks or mutes.
    return found.filter((post) => !posts().isUnwanted(post))
  }
}
