import { reaction } from 'mobx'
import { MemberController } from '@/members/controllers/member_controller'
import type { UserModel } from '@/models/user_model'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { FeedRepository } from '@/posts/services/feed_repository'
import { UserRepository } from '@/services/repository/user_repository'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'

type Load = (userId: string, query: PageQuery) => Promise<FeedModel[]>

/** One person's page. Of the own one it shows what the session knows, so that every change is there at once. */
export class ProfileController {
  readonly userRepository = new UserRepository()
  readonly feedRepository = new FeedRepository()
  readonly isMe: boolean
  readonly profile: Remote<UserModel>
  /** The own profile as others ask for it: that answer alone counts posts and followers for sure. */
  private readonly publicly = new Remote(() => this.userRepository.getUserDetail(this.userId))
  readonly listFeed = this.listOf(this.feedRepository.getListFeedProfile)
  readonly listKomentar = this.listOf(this.feedRepository.getListFeedProfileKomentar)
  readonly listGalery = this.listOf(this.feedRepository.getListFeedProfileImage)
  /** The member's data, then the posts, replies and pictures. */
  currentTab = 0
  private stop: (() => void)[] = []

  constructor(readonly userId: string) {
    const { isMe, profile } = Controllers.find(MemberController, userId)
    this.isMe = isMe
    this.profile = profile
  }

  onInit() {
    const keep = (list: PagedList<FeedModel>, belongs: (post: FeedModel) => boolean) =>
      posts().keepUpToDate(list, (post) => this.isByUser(post) && belongs(post))
    this.stop = [
      keep(this.listFeed, ({ parentkey }) => !parentkey),
      keep(this.listKomentar, ({ parentkey }) => !!parentkey),
      keep(this.listGalery, ({ imagePath }) => imagePath.length > 0),
    ]
    if (this.isMe) {
      const count = () => this.profile.value?.count_post
      // No posts may also mean that the session's record does not count them.
      this.stop.push(reaction(count, (now, before) => before && now === 0 && this.publicly.reload()))
    }
    // Posts are most likely the next thing to be looked at, and need no word from the profile.
    this.listFeed.start()
  }
  onClose() {
    for (const stop of this.stop) stop()
  }

  /** Brings the tab of the own profile up to date whenever it is opened again. */
  open() {
    if (!this.listFeed.isFirstPage) this.refresh()
    else if (this.isMe) this.publicly.start()
  }
  refresh() {
    const { profile, publicly, shownList } = this
    return Promise.all([profile.reload(), this.isMe && publicly.reload(), shownList.refresh()])
  }

  /** The session goes first in what the person can change. */
  counted(user: UserModel): UserModel {
    const { value } = this.publicly
    if (!this.isMe || !value) return user
    return {
      ...user,
      count_post: user.count_post || value.count_post,
      followerList: value.followerList.length ? value.followerList : user.followerList,
      level_anggota: value.level_anggota ?? user.level_anggota,
      is_anggota_atas: value.is_anggota_atas || user.is_anggota_atas,
      regional: user.regional ?? value.regional,
    }
  }

  onChangeTab(index: number) {
    this.currentTab = index
    // Whom the viewer follows may have changed by the menu of a post.
    if (!this.isMe) this.profile.reload()
    if (index && !this.shownList.isLoading) this.shownList.refresh()
  }

  /** Posts are loaded before their tab is opened. */
  get shownList() {
    return [this.listFeed, this.listKomentar, this.listGalery][this.currentTab - 1] ?? this.listFeed
  }

  /** Those in the name of a headquarters stand on its own page. */
  private isByUser({ userId, tweetType }: FeedModel) {
    return userId === this.userId && tweetType !== 'kwartir_tweet'
  }

  private listOf(load: Load) {
    return new PagedList((query) => load(this.userId, query), 5)
  }
}
