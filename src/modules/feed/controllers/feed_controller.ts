import { session } from '@/controllers/user_controller'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { FeedRepository } from '@/posts/services/feed_repository'
import { placeIn } from '@/state/list_place'
import { PagedList, type PageQuery } from '@/state/paged_list'
import { cprint } from '@/utils/utility'

const LIMIT = 10
const JUST_NOW = 20_000

/** The home feed. It lasts as long as the session, so that a return to its tab finds the posts again. */
export class FeedController {
  readonly feedRepository = new FeedRepository()
  readonly listFeed = new PagedList((query) => this.load(query), LIMIT)
  /** The first page with posts that are not in the list yet: it waits until the reader wants to see them. */
  newest?: FeedModel[] = undefined
  private askedAt = 0
  private stop = () => {}

  onInit() {
    this.stop = posts().keepUpToDate(this.listFeed, ({ parentkey }) => !parentkey, true, this.lookAbove)
  }
  onClose() {
    this.stop()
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
    return placeIn(listFeed).scrolled ? this.lookAbove() : listFeed.update()
  }

  private async lookAbove() {
    const { listFeed } = this
    try {
      const newest = await this.feedRepository.getListFeed({ page: 1, limit: LIMIT })
      const isKnown = ({ key }: FeedModel) => listFeed.rows.some((post) => post.key === key)
      this.newest = newest.every(isKnown) ? undefined : newest
    } catch (error) {
      cprint(error, { errorIn: 'getListFeed' })
    }
  }

  /** Leads to the newest posts. */
  toTop() {
    placeIn(this.listFeed).toTop?.()
    this.listFeed.update()
  }

  refresh() {
    session().getProfileMe()
    this.newest = undefined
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
    const { newest } = this
    if (query.page > 1 || !newest) return this.feedRepository.getListFeed(query)
    this.newest = undefined
    return newest
  }
}
