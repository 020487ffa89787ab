import { compareStructural, reaction } from 'mobx'
import { session } from '@/controllers/user_controller'
import { PagedList } from '@/utils/paged_list'
import type { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { posts } from './posts_controller'

/** The home feed. It lasts as long as the session, so that a return to its tab finds the posts again. */
export class FeedController {
  readonly feedRepository = new FeedRepository()
  readonly listFeed = new PagedList(this.feedRepository.getListFeed)
  private stop: (() => void)[] = []

  onInit() {
    const unwanted = () => [...(session().user?.silentPersonList ?? []), ...(session().user?.blockingList ?? [])]
    this.stop = [
      posts().keepUpToDate(this.listFeed, ({ parentkey }) => !parentkey),
      reaction(unwanted, this.hide, { equals: compareStructural }),
    ]
  }
  onClose() {
    for (const stop of this.stop) stop()
  }

  /** Brings the newest posts whenever the tab is opened; the old ones stay until they are here. */
  open() {
    if (this.listFeed.rows.length) this.listFeed.update()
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

  /** Posts of people who are muted or blocked leave at once; those of people who no longer are come back. */
  private hide(now: string[], before: string[]) {
    const { listFeed } = this
    if (before.some((userId) => !now.includes(userId))) return void listFeed.reload()
    for (const post of listFeed.rows) if (now.includes(post.userId ?? '')) listFeed.remove(post)
  }
}
