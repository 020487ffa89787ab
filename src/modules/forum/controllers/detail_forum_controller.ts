/*
 * Loads one thread by its key and carries out its editing and deletion. A thread already found in
 * FeedModel is handed to the Remote on construction, so there can be something to show before the
 * request answers. Editing passes a permission check first, and deletion goes through the shared
 * posts controller, which gets Nav.back to run afterwards.
 */
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ForumRepository } from '../services/forum_repository'

export class DetailForumController {
  private readonly forumRepository = new ForumRepository()
  readonly thread = new Remote(() => this.forumRepository.getDetailForum(this.key))

  constructor(private readonly key: string) {
    // The list from which it was opened has brought it.
    const listed = FeedModel.find(key)
    if (listed) this.thread.recall(listed)
  }

  edit() {
    PermissionsMenuUtils.definePermissions('update-forum', () => Nav.to('/compose-forum', this.key))
  }
  delete(thread: FeedModel) {
    return posts().delete(thread, { permission: 'delete-forum', after: Nav.back })
  }
}
