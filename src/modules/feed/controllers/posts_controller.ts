/*
 * Carries out what people do with a post wherever they see it: opening, liking, sharing,
 * repeating, deleting, and acting on its author. Lists sign up through keepUpToDate with a test of
 * what belongs to them; deliver puts a sent post at the front of the lists whose test accepts it,
 * and drop takes a deleted one out of them all. Sending goes through once, which lets one run at a
 * time, and then through deliver. Changes that belong together sit in runInAction, so that
 * observers see them as one.
 */
import { runInAction } from 'mobx'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { copyText } from '@/platform/clipboard'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { PagedList } from '@/utils/paged_list'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Controllers } from '@/utils/registry'
import type { RouteName } from '@/utils/routes'
import { runAction } from '@/utils/run_action'
import { ShareUtils } from '@/utils/share_utils'
import { cprint } from '@/utils/utility'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'

/** Each page finds its record by the key of the post. */
const pages: Record<string, RouteName> = {
  tweet: '/feed-detail-page',
  kwartir_tweet: '/feed-detail-page',
  bukusaku: '/detail-buku-saku-page',
  bukupanduan: '/detail-panduan-page',
  youtube: '/detail-e-learning-page',
}
/** Everybody may open these. */
const titledPages: Record<string, RouteName> = {
  polling: '/detail-polling',
  thread_forum: '/detail-forum',
  kegiatan: '/detail-kegiatan',
  berita: '/detail-berita-page',
}

/** Where a link to a post leads. */
export const pagesOfPosts: Record<string, RouteName> = {
  ...pages,
  ...titledPages,
  ebuletin: '/detail-e-buletin-page',
}

type Belongs = (post: FeedModel) => boolean

/** What people do with posts, on whichever page they see them. */
export class PostsController {
  readonly feedRepository = new FeedRepository()
  /**
   * The list itself is the key: signing it up again replaces its test, so a new post is not put
   * into it twice.
   */
  private readonly lists = new Map<PagedList<FeedModel>, Belongs>()
  /** What the likes that are on their way shall come to. */
  private readonly wishes = new Map<string, boolean>()
  /**
   * Shared by posts, reposts and comments: while one of them is being sent, another is dropped,
   * not queued.
   */
  private isPublishing = false
  /** The promise before the first post is given once. */
  private hasPromised = false

  onClose() {
    FeedModel.forget()
  }

  /** Brings what has changed about the authors, such as a new name or photo. */
  reload() {
    for (const list of this.lists.keys()) if (list.rows.length) list.reload()
  }

  isOwn({ userId }: FeedModel) {
    // Without the first check, a post with no author would count as one's own while nobody is
    // signed in, as undefined equals undefined.
    return !!userId && userId === session().user?.userId
  }
  isLiked({ likeList }: FeedModel) {
    return likeList.includes(session().user?.userId ?? '')
  }

  /** New posts that belong to the list come first in it, and deleted ones leave it, until the answer is called. */
  keepUpToDate(list: PagedList<FeedModel>, belongs: Belongs) {
    this.lists.set(list, belongs)
    // FeedController and FeedDetailController call this in onClose; otherwise the map would hold
    // on to closed lists and go on filling them.
    return () => {
      this.lists.delete(list)
    }
  }

  open(post: FeedModel) {
    const { tweetType, key, kegiatanId } = post
    const page = pages[tweetType]
    if (page) return PermissionsMenuUtils.definePermissions('view-feed-detail', () => Nav.to(page, key))
    const titled = titledPages[tweetType]
    if (titled) return Nav.to(titled, key)
    // Any other kind opens nothing. The id becomes a number here: '12' leads to 12, while a
    // missing one gives NaN and '0' gives 0, and both of these stop the move.
    if (tweetType === 'kegiatan_revamp' && Number(kegiatanId)) Nav.to('/giat-detail-kegiatan', Number(kegiatanId))
  }
  openAuthor({ userId }: FeedModel) {
    PermissionsMenuUtils.definePermissions('view-user', () => Nav.to('/profile-page', userId))
  }
  openComments({ key }: FeedModel) {
    PermissionsMenuUtils.definePermissions('create-feed-comment', () => Nav.to('/feed-detail-comment-page', key))
  }
  copy({ description }: FeedModel) {
    if (!description) return
    copyText(description)
    MessageUtils.general('Tweet disalin ke papan klip')
  }

  like(post: FeedModel) {
    PermissionsMenuUtils.definePermissions('update-feed-like', () => this.sendLike(post))
  }

  share(post: FeedModel) {
    PermissionsMenuUtils.definePermissions('update-feed-share', async () => {
      if (!(await ShareUtils.share(post))) return
      try {
        await this.feedRepository.shareFeed(post.key)
        post.shareLinkCount++
      } catch (error) {
        // The link has already been shared, so a failure to count it is only logged, and the count
        // shown stays as it was.
        cprint(error, { errorIn: 'shareFeed' })
      }
    })
  }

  /** Repeats a post without any words. */
  repost({ key }: FeedModel) {
    PermissionsMenuUtils.definePermissions('create-feed-repost', async () => {
      try {
        const isSent = await this.publish(() => this.feedRepository.postRepostFeed(key))
        if (isSent) MessageUtils.success('Postingan dibagikan ulang')
      } catch (error) {
        MessageUtils.failed((error as Error).message)
      }
    })
  }

  repostWithText({ key }: FeedModel) {
    PermissionsMenuUtils.definePermissions('create-feed-repost', () => Nav.to('/retweet-compose', key))
  }

  /** Sends a new post or repost behind the overlay, and shows it wherever it belongs. Answers nothing to a second tap. */
  publish(send: () => Promise<FeedModel>) {
    return this.once(async () => {
      // Asks whoever has a count of 0 or none. A refusal throws before hasPromised is set, so the
      // next attempt asks again; after a yes, later posts pass even if count_post still reads 0.
      if (!this.hasPromised && !session().user?.count_post) await confirmFirstPost()
      this.hasPromised = true
      return this.deliver(send)
    })
  }
  publishComment(send: () => Promise<FeedModel>) {
    return this.once(() => this.deliver(send))
  }

  private async once(publish: () => Promise<FeedModel>) {
    if (this.isPublishing) return
    this.isPublishing = true
    try {
      // The await keeps isPublishing set until the sending has ended. Returning the bare promise
      // would run finally at once and let a second tap through.
      return await publish()
    } finally {
      this.isPublishing = false
    }
  }

  private async deliver(send: () => Promise<FeedModel>) {
    const post = await LoadingUtils.during(send)
    const { childRetwetkey, parentkey } = post
    runInAction(() => {
      if (parentkey) parentkey.replyTweetKeyList = [post, ...(parentkey.replyTweetKeyList ?? [])]
      for (const [list, belongs] of this.lists) if (belongs(post)) list.rows = [post, ...list.rows]
    })
    const answered = childRetwetkey ?? parentkey
    if (answered) this.refresh(answered)
    session().getProfileMe()
    return post
  }

  /** Asks for the counts of a post again. */
  async refresh({ key }: FeedModel) {
    try {
      await this.feedRepository.getDetailFeed(key)
    } catch (error) {
      cprint(error, { errorIn: 'getDetailFeed' })
    }
  }

  edit({ key }: FeedModel) {
    Nav.to('/edit-compose', key)
  }

  delete(post: FeedModel) {
    return runAction({ run: () => this.feedRepository.deleteFeed(post.key), after: () => this.drop(post) })
  }

  follow({ userId, userName }: UserModel, follow: boolean) {
    const question = follow ? 'Apakah ingin mengikuti' : 'Apakah yakin ingin berhenti mengikuti'
    return runAction({ confirm: `${question} ${userName}?`, run: () => session().followUser(userId, follow) })
  }
  mute({ userId, userName }: UserModel, mute: boolean) {
    const question = `Apakah yakin ingin ${mute ? 'membisukan' : 'membunyikan'} semua post dari`
    return runAction({ confirm: `${question} ${userName}?`, run: () => session().muteUser(userId, mute) })
  }
  block({ userId, userName }: UserModel) {
    return runAction({
      confirm: `Apakah yakin ingin memblokir ${userName}?`,
      run: () => session().blockUser(userId, true),
    })
  }
  report({ userId, userName }: UserModel) {
    Nav.to('/report', { userId, userName })
  }

  private drop(post: FeedModel) {
    const { childRetwetkey, parentkey } = post
    runInAction(() => {
      post.isDeleted = true
      if (childRetwetkey) childRetwetkey.retweetCount--
      if (parentkey) {
        parentkey.commentCount--
        parentkey.replyTweetKeyList = parentkey.replyTweetKeyList?.filter((reply) => reply !== post)
      }
      for (const list of this.lists.keys()) list.remove(post)
    })
    session().getProfileMe()
  }

  /** Shows the like at once. Further taps while it is on its way change only what it shall come to. */
  private async sendLike(post: FeedModel) {
    const { key } = post
    const isSending = this.wishes.has(key)
    let known = this.isLiked(post)
    this.wishes.set(key, !known)
    this.showLike(post, !known)
    if (isSending) return
    try {
      // A post not liked yet, tapped once: known is false and wish true, one request goes out, and
      // the loop ends as both are true. Tapped again meanwhile, the wish is false when the first
      // request is back, so a second one takes the like away. A third tap during the first request
      // turns the wish back to true, and no second request is needed.
      for (let wish = !known; wish !== known; wish = this.wishes.get(key) ?? known) {
        await this.feedRepository.likeFeed(key, wish)
        known = wish
      }
    } catch (error) {
      MessageUtils.failed((error as Error).message)
    } finally {
      // By now known is what the back end last accepted, so after a failure the like returns to
      // that state. The wish has to go, or later taps would take the sending for still running and
      // send nothing.
      this.wishes.delete(key)
      this.showLike(post, known)
    }
  }

  private showLike(post: FeedModel, isLiked: boolean) {
    // The count moves only together with the list of likes; a repeated call for the same state
    // would otherwise count twice.
    if (this.isLiked(post) === isLiked) return
    const me = session().user?.userId ?? ''
    runInAction(() => {
      post.likeList = isLiked ? [...post.likeList, me] : post.likeList.filter((id) => id !== me)
      post.likeCount += isLiked ? 1 : -1
    })
  }
}

async function confirmFirstPost() {
  // The dialog is loaded only when it is needed. A refusal is thrown, so that it ends the sending
  // and reaches the caller's catch, as in repost.
  const { FirstFormConfirmDialog } = await import('../components/first_form_confirm_dialog')
  if (!(await FirstFormConfirmDialog.show())) throw new Error('Silahkan lakukan konfirmasi terlebih dahulu ')
}

/** The controller of all posts, from anywhere. */
export const posts = () => Controllers.put(PostsController)
