import type { UserModel } from '@/models/user_model'
import type { PickedFile } from '@/platform/files'
import { PagedList, type PageQuery } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { Mentions } from './mentions'
import { posts } from './posts_controller'

const COMMENT_LIMIT = 5

/** A post with its comments, and what somebody writes below it. */
export class FeedDetailController {
  readonly feedRepository = new FeedRepository()
  /** Null when the post is gone. */
  readonly detail = new Remote(() => posts().load(this.postKey))
  readonly comments = new PagedList((query) => this.loadComments(query), COMMENT_LIMIT)
  readonly mentions = new Mentions(10)
  /** Whose replies are shown. */
  openedReplies: string[] = []

  text = ''
  images: PickedFile[] = []
  editedComment?: FeedModel = undefined
  /** Puts the cursor into the comment field, which sets this. */
  focus?: () => void = undefined
  /** The comment or reply that the next comment answers in place of the post. */
  answered?: FeedModel = undefined
  /** The comment under which the answer will stand. */
  private replyParentKey?: string = undefined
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
    return this.isMissing ? undefined : (this.detail.value ?? FeedModel.find(this.postKey))
  }
  get isMissing() {
    return this.detail.value === null
  }
  /** What the next comment answers. */
  get replyTo() {
    return this.answered ?? this.post
  }

  refresh() {
    return Promise.all([this.detail.reload(), this.comments.reload()])
  }

  /** Leaving now would lose something. */
  get isWritten() {
    return (!!this.text && !this.isBegun) || this.images.length > 0
  }
  /** Nothing stands there but the name of whom it answers. */
  private get isBegun() {
    return !!this.answered && this.text === nameIn(this.answered)
  }
  /** Neither blanks nor a picture say anything alone. */
  get canSend() {
    return !!this.text.trim()
  }

  toggleReplies(key: string) {
    const others = this.openedReplies.filter((opened) => opened !== key)
    this.openedReplies = others.length < this.openedReplies.length ? others : [...others, key]
  }

  commentOnPost() {
    if (this.editedComment) this.endEdit()
    this.endReply()
    this.focus?.()
  }
  /** An answer to a reply stands beside it, under the same comment, and begins with the name of whom it answers. */
  reply(comment: FeedModel, to: FeedModel) {
    if (this.editedComment) this.endEdit()
    this.endReply()
    this.replyParentKey = comment.key
    this.answered = to
    if (to !== comment && !this.text) this.text = nameIn(to)
    this.focus?.()
  }
  endReply() {
    if (this.isBegun) this.text = ''
    this.answered = undefined
    this.replyParentKey = undefined
  }
  edit(comment: FeedModel) {
    if (!this.editedComment) this.draft = { text: this.text, images: this.images }
    this.editedComment = comment
    this.fill(comment.description)
    this.focus?.()
  }
  endEdit() {
    this.fill(this.draft.text, this.draft.images)
    this.editedComment = undefined
  }
  /** Nobody is typing a name in what is put there. */
  private fill(text = '', images: PickedFile[] = []) {
    this.text = text
    this.images = images
    this.mentions.close()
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
    const { text, images, replyParentKey: parentKey } = this
    if (!(await posts().send.comment(this, parentKey ?? this.postKey, text, images))) return
    this.fill()
    if (parentKey && !this.openedReplies.includes(parentKey)) this.toggleReplies(parentKey)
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

const nameIn = ({ user }: FeedModel) => `${user?.userName ?? ''} `
