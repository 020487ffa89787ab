import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { PagedList } from '@/state/paged_list'
import { ForumRepository, type Urutan } from '../services/forum_repository'

const LIMIT = 5

/** The threads of the forum, in each of their orders. */
export class ForumController {
  private readonly forumRepository = new ForumRepository()
  readonly terbaru = this.listIn('terbaru')
  readonly aktif = this.listIn('aktif')
  readonly populer = this.listIn('populer')
  private stops: (() => void)[] = []

  onInit() {
    // Threads that are deleted leave, and so do those of blocked people.
    this.stops = this.lists.map((list) => posts().keepUpToDate(list, () => false))
  }
  onClose() {
    for (const stop of this.stops) stop()
  }

  private get lists() {
    return [this.terbaru, this.aktif, this.populer]
  }
  private listIn(urutan: Urutan) {
    return new PagedList<FeedModel>((query) => this.forumRepository.getListForum(urutan, query), LIMIT)
  }
}
