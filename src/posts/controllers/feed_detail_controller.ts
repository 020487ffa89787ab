import { reaction } from 'mobx'
import type { HeldFile } from '@/models/file_model'
import { announce } from '@/platform/announce'
import type { PickedFile } from '@/platform/files'
import { isByKey } from '@/platform/focus'
import type { RequestError } from '@/services/repository/request'
import { explained } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { Mentions } from './mentions'
import { posts } from './posts_controller'

const COMMENT_LIMIT = 5

type Written = Pick<FeedDetailController, 'images' | 'answered'> & { text: string; replyParent?: FeedModel }

/** A post with its comments, and what somebody writes below it. */
export class FeedDetailController {
  readonly feedRepository = new FeedRepository()
  /** Null when the post is gone. */
  readonly detail = new Remote(() => posts().load(this.postKey))
  readonly comments = new PagedList((query) => this.loadComments(query), COMMENT_LIMIT)
  readonly mentions = new Mentions(10)
  /** Whose replies are shown. */
  openedReplies: string[] = []
  /** Has just been sent from here, and comes into sight. */
  sent?: FeedModel = undefined

  images: HeldFile[] = []
  editedComment?: FeedModel = undefined
  /** The comment or reply that the next comment answers in place of the post. */
  answered?: FeedModel = undefined
  /** The comment under which the answer will stand. */
  private replyParent?: FeedModel = undefined
  /** What was being written when an edit began. */
  private draft = { text: '', images: [] as HeldFile[] }
  private stops: (() => void)[] = []

  constructor(readonly postKey: string) {}

  onInit() {
    this.detail.start()
    this.stops = [
      posts().keepUpToDate(this.comments, ({ parentkey }) => parentkey?.key === this.postKey),
      // Nobody can answer or change what has been deleted meanwhile. What was written to it stays.
      reaction(
        () => this.editedComment?.isDeleted,
        (isGone) => isGone && this.endEdit(),
      ),
      reaction(
        () => this.replyParent?.isDeleted || this.answered?.isDeleted,
        (isGone) => isGone && this.endReply(),
      ),
    ]
  }
  onClose() {
    for (const stop of this.stops) stop()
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
    return (!!this.mentions.text && !this.isBegun) || this.images.length > 0
  }
  /** An edit that breaks off would come back as a new comment. */
  get written(): Written | undefined {
    const { text, images } = this.editedComment ? this.draft : { text: this.mentions.text, images: this.images }
    const [answered, replyParent] = [this.answered, this.replyParent].map(bare)
    return text || images.length ? { text, images, answered, replyParent } : undefined
  }
  resume({ text, images, answered, replyParent }: Written) {
    this.fill(text, images)
    // Those of the session before are no longer kept up to date.
    this.answered = answered && FeedModel.fromJson(answered)
    this.replyParent = replyParent && FeedModel.fromJson(replyParent)
  }

  /** Nothing stands there but the name of whom it answers. */
  private get isBegun() {
    return !!this.answered && this.mentions.text === nameIn(this.answered)
  }
  /** Whoever wrote what the comment would stand under takes none. One that is there can still be corrected. */
  get isClosed() {
    const isLocked = (post?: FeedModel) => !!post && posts().isLocked(post, 'is_komentar_locked')
    return !this.editedComment && [this.post, this.replyParent].some(isLocked)
  }
  /** Neither blanks nor a picture say anything alone. */
  get canSend() {
    return !!this.mentions.text.trim() && !this.isClosed
  }

  toggleReplies(key: string) {
    const others = this.openedReplies.filter((opened) => opened !== key)
    this.openedReplies = others.length < this.openedReplies.length ? others : [...others, key]
  }

  commentOnPost() {
    if (this.editedComment) this.endEdit()
    this.endReply()
    this.mentions.focus?.()
  }
  /** An answer to a reply stands beside it, under the same comment, and begins with the name of whom it answers. */
  reply(comment: FeedModel, to: FeedModel) {
    if (this.editedComment) this.endEdit()
    this.endReply()
    this.replyParent = comment
    this.answered = to
    if (to !== comment && !this.mentions.text) this.mentions.text = nameIn(to)
    this.mentions.focus?.()
  }
  endReply() {
    if (this.isBegun) this.mentions.text = ''
    this.answered = undefined
    this.replyParent = undefined
  }
  /** Begins with the words of now: they may have been corrected on another phone since the page was loaded. */
  async edit(comment: FeedModel) {
    const { text } = this.mentions
    try {
      const now = await LoadingUtils.during(() => posts().load(comment.key))
      if (!now) return MessageUtils.failed('Komentar tidak tersedia')
    } catch (error) {
      return MessageUtils.failed(explained(error).message)
    }
    // Whoever did not wait may be writing something else by now.
    if (text !== this.mentions.text) return
    if (!this.editedComment) this.draft = { text: this.mentions.text, images: this.images }
    this.editedComment = comment
    this.fill(
      comment.description,
      comment.imagePath.map((file) => ({ file })),
    )
    this.mentions.focus?.()
  }
  endEdit() {
    this.fill(this.draft.text, this.draft.images)
    this.editedComment = undefined
  }
  private fill(text?: string, images: HeldFile[] = []) {
    this.mentions.fill(text)
    this.images = images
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
        const subject = this.editedComment ?? this.replyParent
        if ((error as RequestError).status === 404 && subject) await posts().refresh(subject)
        MessageUtils.general(`Gagal melakukan posting komentar\n${explained(error).message}`)
      }
    })
  }

  private async saveComment() {
    const parentKey = this.replyParent?.key
    const { text, writing } = this.mentions
    const sent = await posts().send.comment(writing, parentKey ?? this.postKey, text, this.images as PickedFile[])
    if (!sent) return
    this.fill()
    this.tellSent()
    if (parentKey && !this.openedReplies.includes(parentKey)) this.toggleReplies(parentKey)
    this.sent = sent
  }

  private async saveEdit(comment: FeedModel) {
    const save = () => posts().send.edit(comment, this.mentions.text, this.images)
    await LoadingUtils.during(save, { isSending: true })
    this.endEdit()
    this.tellSent()
  }

  /** Who does not see the comment hears of it. The button that had the focus is off now. */
  private tellSent() {
    announce('Komentar terkirim')
    if (isByKey()) this.mentions.focus?.()
  }

  /** Where the pages before hold as many as the post counts, no further one is asked for. New ones may have moved them. */
  private async loadComments(query: PageQuery): Promise<FeedModel[]> {
    const before = (query.page - 1) * query.limit
    const areAllHere = before === this.detail.value?.commentCount && this.comments.rows.length >= before
    if (before > 0 && areAllHere) return []
    const comments = await this.feedRepository.getListKomentar(this.postKey, query)
    return comments.filter((comment) => !posts().isBlocked(comment))
  }
}

/** Without the posts around it, which hold it in turn. */
const bare = (post?: FeedModel): FeedModel | undefined =>
  post && { ...post, parentkey: undefined, childRetwetkey: undefined, replyTweetKeyList: undefined }
const nameIn = ({ user }: FeedModel) => `${user?.userName ?? ''} `
