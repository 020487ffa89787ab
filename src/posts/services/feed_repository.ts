import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { RequestError } from '@/services/repository/request'
import type { PageQuery } from '@/state/list_pages'
import { getHashTags } from '@/utils/utility'
import { FeedModel } from '../models/feed_model'

/** Posts are not searched. */
type Page = Pick<PageQuery, 'page' | 'limit'>

const tagsOf = (description: string) => JSON.stringify(getHashTags(description))

/** Every request about posts. Those that write one answer the saved post. */
export class FeedRepository extends Repository {
  getListFeed = ({ page, limit }: Page) => this.list('feed/get-feed', FeedModel.asked, { page, limit })
  getListFeedProfile = (userId: string, query: Page) => this.ofProfile(userId, query, 'semua')
  getListFeedProfileKomentar = (userId: string, query: Page) => this.ofProfile(userId, query, 'komentar')
  getListFeedProfileImage = (userId: string, query: Page) => this.ofProfile(userId, query, 'galery')
  getListFeedKwartir = (sekolahId: string, { page, limit }: Page) =>
    this.list('feed/get-feed-kwartir', FeedModel.asked, { page, limit, sekolahId, filter: 'semua' })
  getListKomentar = (key: string, { page, limit }: Page) =>
    this.list('feed/comments', FeedModel.asked, { key, page, limit })

  async getDetailFeed(key: string) {
    const { fromJson } = FeedModel.asked
    const { data } = await this.get('feed', { key })
    const [post, more] = (data ?? []) as [object?, { listCommand?: unknown[] }?]
    if (!post) throw new RequestError('Postingan tidak tersedia', 404)
    // One without a like may come without the list: it would keep a like that never arrived.
    return fromJson({ likeList: [], ...post, comments: more?.listCommand })
  }

  postFeed = (description: string, images: PickedFile[] = []) =>
    this.save('feed/post', { description, tags: tagsOf(description), 'imagePath[]': images })
  /** In the name of the headquarters whose board the writer sits on. */
  postFeedKwartir = (description: string, images: PickedFile[] = []) =>
    this.save('feed/post-kwartir-tweet', { description, tags: tagsOf(description), 'imagePath[]': images })
  postRepostFeed = (keyRepostParent: string, description = '', image?: PickedFile) =>
    this.save('feed/repost', {
      description,
      keyRepostParent,
      tags: tagsOf(description),
      'imagePath[]': image ? [image] : [],
    })
  postCommandFeed = (keyParent: string, description: string, imagePath: PickedFile | '-' = '-') =>
    this.save('feed/comment', {
      description,
      imagePath,
      keyReplyParent: keyParent,
      keyParent,
      tags: tagsOf(description),
    })
  /** The pictures take the place of all that the post had. */
  editFeed = ({ key, parentkey, childRetwetkey }: FeedModel, description: string, images: PickedFile[] = []) =>
    this.save(`feed/edit?key=${encodeURIComponent(key)}`, {
      description,
      keyReplyParent: parentkey?.key,
      keyRepostParent: childRetwetkey?.key,
      tags: getHashTags(description).join(', '),
      'imagePath[]': images,
    })

  likeFeed = (feedKey: string, like: boolean) => this.write('post', 'feed/like', { feedKey, like })
  shareFeed = (feedKey: string) =>
    this.write('post', `feed/share-link?feedKey=${encodeURIComponent(feedKey)}`, { feedKey })
  deleteFeed = (key: string) => this.write('delete', `feed?key=${encodeURIComponent(key)}`)

  private ofProfile = (userId: string, { page, limit }: Page, filter: string) =>
    this.list('feed/get-by-profile', FeedModel.asked, { userId, page, limit, filter })
  /** Not every answer brings the words along, or the posts that it is about. */
  private async save(path: string, values: Record<string, unknown>) {
    const [answered, repeated] = [values.keyReplyParent, values.keyRepostParent].map((key) => FeedModel.find(`${key}`))
    const answer = (await this.write('post', path, values)) as { description?: string }
    const post = FeedModel.fromJson({ ...answer, description: answer.description ?? values.description })
    post.parentkey ??= answered
    // Its key alone would say that it is gone.
    post.childRetwetkey = repeated ?? post.childRetwetkey
    return post
  }
}
