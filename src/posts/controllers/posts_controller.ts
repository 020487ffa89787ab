import { compareStructural, reaction, runInAction } from 'mobx'
import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'
import type { RequestError } from '@/services/repository/request'
import { explained, orNothing } from '@/services/repository/unanswered'
import { flip, keepChanges } from '@/state/flip'
import { without } from '@/state/list_pages'
import { isReadFurtherDown } from '@/state/list_place'
import type { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { type Action, runAction } from '@/state/run_action'
import { moment } from '@/state/shown'
import { copy } from '@/utils/copy'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { RouteName } from '@/utils/route'
import { ShareUtils } from '@/utils/share_utils'
import { cprint } from '@/utils/utility'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { OutgoingPosts } from './outgoing_posts'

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
  kegiatan_revamp: '/detail-kegiatan',
}

/** What a list of posts holds. */
type Kept = {
  belongs: (post: FeedModel) => boolean
  /** Muted people have no place in it; blocked ones have none anywhere. */
  isQuiet?: boolean
  /** Tells those who have scrolled down of a new post: it does not push away what they read. */
  onAbove?: () => unknown
}
type People = { blocked: string[]; muted: string[] }

/** What an officer writes for a unit is the unit's. */
const isBy = (people: string[], { userId = '', tweetType }: FeedModel) =>
  tweetType !== 'kwartir_tweet' && people.includes(userId)

/** A repost without words passes on what it repeats. */
const originalOf = (post: FeedModel): FeedModel =>
  post.childRetwetkey && !post.description?.trim() && !post.imagePath.length ? originalOf(post.childRetwetkey) : post

/** What people do with posts, on whichever page they see them. */
export class PostsController {
  readonly feedRepository = new FeedRepository()
  /** Sends what people write, and shows it wherever it belongs. */
  readonly send = new OutgoingPosts((post) => this.show(post))
  private readonly lists = new Map<PagedList<FeedModel>, Kept>()
  private stop = () => {}

  onInit() {
    this.stop = reaction(() => this.unwanted, this.hide, { equals: compareStructural })
  }
  onClose() {
    this.stop()
    FeedModel.forget()
  }

  isOwn({ userId }: Pick<FeedModel, 'userId'>) {
    return !!userId && userId === session().user?.userId
  }
  /** The board may change what its headquarters has said; the super administrator only reads national posts. */
  isOfOwnBoard({ tweetType, kwartir }: Partial<FeedModel>) {
    const { user, isSuperAdmin } = session()
    const id = tweetType === 'kwartir_tweet' && `${kwartir?.id}`
    const isOnBoard = user?.is_pengurus === 1 && user.hak_edit_id_sekolah === id
    return isOnBoard && !(isSuperAdmin && id === ConfigApps.dolvekId)
  }
  /** Anybody can type the address of a form that changes a post. */
  async refuseOthers(post: Pick<FeedModel, 'userId'>) {
    await session().profile.certain()
    if (!this.isOwn(post) && !this.isOfOwnBoard(post)) throw new Error('Anda tidak memiliki akses')
  }
  isLiked({ likeList }: FeedModel) {
    return likeList.includes(session().user?.userId ?? '')
  }
  isBlocked(post: FeedModel) {
    return isBy(this.unwanted.blocked, post)
  }
  /** The person has blocked or muted its author. */
  isUnwanted(post: FeedModel) {
    const { blocked, muted } = this.unwanted
    return isBy([...blocked, ...muted], post)
  }
  /** Its author shows posts to followers alone, and the person is none. */
  isPrivate(post: FeedModel) {
    const { is_admin, followingList = [] } = session().user ?? {}
    const isForFollowers = post.tweetType === 'tweet' && !!post.user?.is_profile_feed_locked
    return isForFollowers && !this.isOwn(post) && !is_admin && !isBy(followingList, post)
  }
  /** Its author does not want this of others. */
  isLocked(post: FeedModel, lock: 'is_komentar_locked' | 'is_repost_locked') {
    return !!post.user?.[lock] && !this.isOwn(post) && !session().user?.is_admin
  }
  /** It is gone, its author is not to be heard, or speaks to others alone. */
  private isHidden(post: FeedModel) {
    return post.isDeleted || this.isUnwanted(post) || this.isPrivate(post)
  }
  /** The post that a repost shows. */
  repeatedBy({ childRetwetkey }: FeedModel) {
    const post = childRetwetkey && originalOf(childRetwetkey)
    return post && !this.isHidden(post) ? post : undefined
  }

  /** New posts that belong to the list come first in it, and deleted ones leave it, until the answer is called. */
  keepUpToDate(list: PagedList<FeedModel>, belongs: Kept['belongs'], isQuiet = false, onAbove?: Kept['onAbove']) {
    this.lists.set(list, { belongs, isQuiet, onAbove })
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
    if (tweetType === 'kegiatan_revamp' && Number(kegiatanId)) Nav.to('/giat-detail-kegiatan', Number(kegiatanId))
  }
  openAuthor({ userId }: FeedModel) {
    // Without a number, that page is the reader's own.
    if (!userId) return
    PermissionsMenuUtils.definePermissions('view-user', () => Nav.to('/profile-page', userId))
  }
  openComments({ key }: FeedModel) {
    Nav.to('/feed-detail-comment-page', key)
  }
  copy({ description }: FeedModel) {
    return description && copy(description, () => MessageUtils.general('Tweet disalin ke papan klip'))
  }

  like(post: FeedModel) {
    const { key } = post
    PermissionsMenuUtils.definePermissions('update-feed-like', () =>
      flip({
        key: `like ${key}`,
        isOn: () => this.isLiked(post),
        show: (isLiked) => this.showLike(post, isLiked),
        send: (isLiked) => this.feedRepository.likeFeed(key, isLiked).catch((error) => this.orGone(post, error)),
        ask: async () => this.isLiked(await this.feedRepository.getDetailFeed(key)),
      }),
    )
  }

  /** Nobody likes what is no longer there, so that it leaves the lists, too. */
  private orGone(post: FeedModel, error: RequestError) {
    if (error.status === 404) this.remove(post)
    throw error
  }

  share(post: FeedModel) {
    PermissionsMenuUtils.definePermissions('update-feed-share', async () => {
      if (!(await ShareUtils.share(post))) return
      try {
        await this.feedRepository.shareFeed(post.key)
        post.shareLinkCount++
      } catch (error) {
        cprint(error, { errorIn: 'shareFeed' })
      }
    })
  }

  /** Repeats a post without any words. */
  repost(post: FeedModel) {
    this.passOn(post, async (original) => {
      try {
        if (await this.send.repost(original, original.key)) MessageUtils.success('Postingan dibagikan ulang')
      } catch (error) {
        MessageUtils.failed(explained(error).message)
      }
    })
  }
  repostWithText(post: FeedModel) {
    this.passOn(post, ({ key }) => Nav.to('/retweet-compose', key))
  }
  /** Says at once what is not to be repeated, before anybody writes to it. */
  private passOn(post: FeedModel, run: (original: FeedModel) => unknown) {
    const original = originalOf(post)
    PermissionsMenuUtils.definePermissions('create-feed-repost', () => {
      if (original !== post && this.isHidden(original)) return MessageUtils.failed('Postingan tidak tersedia')
      if (this.isLocked(original, 'is_repost_locked')) return MessageUtils.failed('Repost ditutup oleh penulis')
      return run(original)
    })
  }

  /** The post as it is now, or null when it is gone: then no list shows it any longer. */
  async load(key: string) {
    const askedAt = moment()
    const post = await this.feedRepository.getDetailFeed(key).catch(orNothing)
    keepChanges(askedAt)
    const known = FeedModel.find(key)
    if (!post && known) this.remove(known)
    return post
  }

  /** Asks for the counts of a post again. */
  async refresh({ key }: FeedModel) {
    try {
      await this.load(key)
    } catch (error) {
      cprint(error, { errorIn: 'getDetailFeed' })
    }
  }

  edit({ key }: FeedModel) {
    Nav.to('/edit-compose', key)
  }

  /** Pages of a kind ask in their own words, and say what follows. */
  delete(post: FeedModel, { after, ...words }: Pick<Action<unknown>, 'permission' | 'confirm' | 'after'> = {}) {
    const kind = post.parentkey ? 'komentar' : 'postingan'
    return runAction({
      confirm: { title: `Apakah yakin ingin menghapus ${kind} ini?`, isRed: true },
      ...words,
      run: () => this.feedRepository.deleteFeed(post.key),
      after: (answer) => {
        this.drop(post)
        after?.(answer)
      },
    })
  }

  private show(post: FeedModel) {
    const { parentkey } = post
    runInAction(() => {
      if (parentkey) parentkey.replyTweetKeyList = [post, ...without([post], parentkey.replyTweetKeyList ?? [])]
      for (const [list, { belongs, onAbove }] of this.lists) {
        if (!belongs(post)) continue
        if (onAbove && isReadFurtherDown(list)) onAbove()
        else list.add(post)
      }
    })
    this.countAgain(post)
  }

  private drop(post: FeedModel) {
    const { childRetwetkey, parentkey } = post
    runInAction(() => {
      if (childRetwetkey) childRetwetkey.retweetCount--
      if (parentkey) {
        parentkey.commentCount--
        parentkey.replyTweetKeyList = parentkey.replyTweetKeyList?.filter((reply) => reply !== post)
      }
      this.remove(post)
    })
    this.countAgain(post)
  }
  /** What is shown may have counted the post already, or its end. */
  private countAgain({ childRetwetkey, parentkey }: FeedModel) {
    const answered = childRetwetkey ?? parentkey
    if (answered) this.refresh(answered)
    session().getProfileMe()
  }
  private remove(post: FeedModel) {
    post.isDeleted = true
    for (const list of this.lists.keys()) list.remove(post)
  }

  private get unwanted(): People {
    const { user } = session()
    return { blocked: user?.blockingList ?? [], muted: user?.silentPersonList ?? [] }
  }

  /** What unwanted people wrote leaves at once; what others wrote comes back. */
  private hide(now: People, before: People) {
    for (const [list, { isQuiet }] of this.lists) {
      const hidden = ({ blocked, muted }: People) => (isQuiet ? [...blocked, ...muted] : blocked)
      const isBack = hidden(before).some((userId) => !hidden(now).includes(userId))
      if (isBack && list.rows.length) list.reload()
      else list.remove(...list.rows.filter(({ userId = '' }) => hidden(now).includes(userId)))
    }
  }

  private showLike(post: FeedModel, isLiked: boolean) {
    if (this.isLiked(post) === isLiked) return
    const me = session().user?.userId ?? ''
    runInAction(() => {
      post.likeList = isLiked ? [...post.likeList, me] : post.likeList.filter((id) => id !== me)
      post.likeCount += isLiked ? 1 : -1
    })
  }
}

export const posts = () => Controllers.put(PostsController)
