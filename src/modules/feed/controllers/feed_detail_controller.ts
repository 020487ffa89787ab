import type { UserModel } from '@/models/user_model'
import type { PickedFile } from '@/platform/files'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { PagedList, type PageQuery } from '@/utils/paged_list'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Remote } from '@/utils/remote'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { Mentions } from './mentions'
import { posts } from './posts_controller'

const COMMENT_LIMIT = 5

/** A post with its comments, and what somebody writes below it. */
export class FeedDetailController {
  readonly feedRepository = new FeedRepository()
  readonly detail = new Remote(() => this.feedRepository.getDetailFeed(this.postKey))
  readonly comments = new PagedList((query) => this.loadComments(query), COMMENT_LIMIT)
  readonly mentions = new Mentions(10)
  /** Whose replies are shown. */
  openedReplies: string[] = []

  text = ''
  images: PickedFile[] = []
  editedComment?: FeedModel = undefined
  /** Puts the cursor into the comment field, which sets this. */
  focus?: () => void = undefined
  private answered?: FeedModel = undefined
  /** What was being written when an edit began. */
  private draft = { text: '', images: [] as PickedFile[] }
  private stop = () => {}

  constructor(readonly postKey: string) {}

  onInit() {
    this.detail.start()
    this.stop = posts().keepUpToDate(this.comments, ({ parentkey }) => parentkey?.key === this.postKey)
  }
  onClose() {
    this.stop()
  }

  /** Lists that show the post have brought it before its page asks for it. */
  get post() {
    return this.detail.value ?? FeedModel.find(this.postKey)
  }
  /** What the next comment answers. */
  get replyTo() {
    return this.answered ?? this.post
  }

  /** Leaving now would lose something. */
  get isWritten() {
    return !!this.text || this.images.length > 0
  }

  toggleReplies({ key }: FeedModel) {
    const others = this.openedReplies.filter((opened) => opened !== key)
    this.openedReplies = others.length < this.openedReplies.length ? others : [...others, key]
  }

  commentOnPost() {
    if (this.editedComment) this.endEdit()
    this.answered = undefined
    this.focus?.()
  }
  /** An answer to a reply stands beside it, under the same comment. */
  reply(comment: FeedModel, to: FeedModel) {
    if (this.editedComment) this.endEdit()
    this.answered = comment
    if (to !== comment && !this.text) this.text = comment.user?.userName ?? ''
    this.focus?.()
  }
  edit(comment: FeedModel) {
    if (!this.editedComment) this.draft = { text: this.text, images: this.images }
    this.editedComment = comment
    this.text = comment.description ?? ''
    this.images = []
    this.focus?.()
  }
  endEdit() {
    Object.assign(this, this.draft)
    this.editedComment = undefined
    if (!this.text) this.answered = undefined
  }

  onDescriptionChanged(text: string) {
    this.text = text
    this.mentions.onDescriptionChanged(text)
  }
  onUserSelected(user: UserModel) {
    this.text = this.mentions.getDescription(this.text, user)
    this.focus?.()
  }
  /** A comment has one picture at most. */
  uploadImage(file: PickedFile) {
    this.images = [file]
  }
  onCrossIconPressed() {
    this.images = []
  }

  onComment() {
    PermissionsMenuUtils.definePermissions('create-feed-comment', async () => {
      try {
        await (this.editedComment ? this.saveEdit(this.editedComment) : this.saveComment())
      } catch (error) {
        MessageUtils.general(`Gagal melakukan posting komentar\n${(error as Error).message}`)
      }
    })
  }

  private async saveComment() {
    const { text, images, answered } = this
    const key = answered?.key ?? this.postKey
    const isSent = await posts().publishComment(() => this.feedRepository.postCommandFeed(key, text, images[0]))
    if (!isSent) return
    this.text = ''
    this.images = []
    if (answered && !this.openedReplies.includes(answered.key)) this.toggleReplies(answered)
  }

  private async saveEdit(comment: FeedModel) {
    await LoadingUtils.during(() => this.feedRepository.editFeed(comment, this.text, this.images))
    this.endEdit()
  }

  /** When as many are here as the post counts, no further page is asked for. */
  private async loadComments(query: PageQuery): Promise<FeedModel[]> {
    const isComplete = query.page > 1 && this.comments.rows.length === this.post?.commentCount
    return isComplete ? [] : this.feedRepository.getListKomentar(this.postKey, query)
  }
}
