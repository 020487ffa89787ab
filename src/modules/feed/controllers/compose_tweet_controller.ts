import { session } from '@/controllers/user_controller'
import { type HeldFile, heldFiles, shownFile } from '@/models/file_model'
import { announce } from '@/platform/announce'
import type { PickedFile } from '@/platform/files'
import { Mentions } from '@/posts/controllers/mentions'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { explained } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ComposeTypeTweet } from '../models/compose_type_tweet'

/** Which accounts may send. */
const permissions = {
  [ComposeTypeTweet.Tweet]: 'create-feed-post',
  [ComposeTypeTweet.Retweet]: 'create-feed-repost',
  [ComposeTypeTweet.Command]: 'create-feed-comment',
  [ComposeTypeTweet.EditTweet]: 'update-feed',
} as const

const CHANGED = 'Postingan ini sudah diubah'

type Written = Pick<ComposeTweetController, 'images' | 'isKwartir'> & { text: string }

/** What somebody writes on a page of its own: a post, a repost, an answer or a change. */
export class ComposeTweetController {
  readonly mentions = new Mentions(5)
  /** The post that is repeated, answered or changed. */
  readonly related = new Remote(() => this.loadRelated(), { isOnce: true })
  images: HeldFile[] = []
  /** Speaks for the headquarters or unit, not for the person. */
  isKwartir = false
  /** What was being written when the session before this one broke off. */
  private begun?: Written = undefined
  /** With what a change began. */
  private stored: Pick<Written, 'text' | 'images'> = { text: '', images: [] }

  constructor(
    readonly type: ComposeTypeTweet,
    private readonly key = '',
  ) {}

  onInit() {
    if (this.type === ComposeTypeTweet.Tweet) this.takeUp()
  }

  get written(): Written | undefined {
    const { mentions, images, isKwartir } = this
    return this.isChanged ? { text: mentions.text, images, isKwartir } : undefined
  }
  resume(written: Written) {
    this.begun = written
  }

  private get edited() {
    return this.type === ComposeTypeTweet.EditTweet ? this.related.value : undefined
  }

  /** The post that stands below the text. */
  get quoted() {
    const { edited, related } = this
    if (edited) return posts().repeatedBy(edited) ?? edited.parentkey
    return this.type === ComposeTypeTweet.Retweet ? related.value : undefined
  }

  get canChooseSender() {
    return this.type === ComposeTypeTweet.Tweet && session().user?.is_pengurus === 1
  }

  /** Leaving now would lose something. */
  get isChanged() {
    const { images, edited } = this
    const { text } = this.mentions
    if (!edited) return !!text || images.length > 0
    return (
      text !== (edited.description ?? '') || `${images.map((image) => shownFile(image).file)}` !== `${edited.imagePath}`
    )
  }

  /** Neither blanks nor pictures say anything alone. */
  get canSend() {
    return !!this.mentions.text.trim()
  }

  chooseSender(isKwartir: boolean) {
    this.isKwartir = isKwartir
  }
  uploadImage(file: PickedFile) {
    const takesSeveral = [ComposeTypeTweet.Tweet, ComposeTypeTweet.EditTweet].includes(this.type)
    this.images = takesSeveral ? [...this.images, file] : [file]
  }
  onCrossIconPressed(index: number) {
    this.images = this.images.filter((_, place) => place !== index)
  }

  send() {
    PermissionsMenuUtils.definePermissions(permissions[this.type], async () => {
      try {
        const post = await this.savePostFeed()
        if (!post) return
        // Another page may have opened above this one meanwhile: nobody is to find the text there and send it again.
        if (this.edited) this.setDefaultValue(post)
        else this.clear()
        Nav.back()
        // The plus stands on each tab, most of which do not show the new post.
        if (this.type === ComposeTypeTweet.EditTweet) announce('Perubahan tersimpan')
        else MessageUtils.success('Postingan terkirim')
      } catch (error) {
        MessageUtils.failed(explained(error).message)
      }
    })
  }

  private async loadRelated() {
    // What a list has brought may have been corrected or deleted on another phone since.
    const isEdit = this.type === ComposeTypeTweet.EditTweet
    const known = isEdit ? undefined : FeedModel.find(this.key)
    const post = known ?? (await posts().load(this.key))
    if (!post) throw new Error('Postingan tidak tersedia')
    if (isEdit) {
      await posts().refuseOthers(post)
      this.setDefaultValue(post)
    }
    this.takeUp()
    return post
  }

  private takeUp() {
    const { text, ...rest } = this.begun ?? {}
    if (text !== undefined) this.mentions.fill(text)
    Object.assign(this, rest)
    this.begun = undefined
  }

  private savePostFeed() {
    const { key, edited, isKwartir } = this
    const { text, writing } = this.mentions
    const { send } = posts()
    if (edited) return this.saveEdit(edited)
    const images = this.images as PickedFile[]
    if (this.type === ComposeTypeTweet.Retweet) return send.repost(writing, key, text, images)
    if (this.type === ComposeTypeTweet.Command) return send.comment(writing, key, text, images)
    return send.post(writing, text, images, isKwartir)
  }

  /** Fellow officers correct the same announcements: what this person has not changed stays as it is by now. */
  private async saveEdit(edited: FeedModel): Promise<FeedModel | undefined> {
    const { key, stored, images, mentions } = this
    const save = async () => {
      const now = await posts().load(key)
      if (!now) throw new Error('Postingan tidak tersedia')
      const { description = '', imagePath } = now
      const text = mentions.text === stored.text ? description : mentions.text
      if (![text, stored.text].includes(description)) return description
      return posts().send.edit(edited, text, images === stored.images ? imagePath.flatMap(heldFiles) : images)
    }
    const saved = await LoadingUtils.during(save, { isSending: true })
    if (typeof saved !== 'string') return saved
    // Who has left is asked nothing on another page.
    if (!Nav.mayMove()) throw new Error(`${CHANGED}. Tulisan Anda belum tersimpan`)
    const question = { title: `${CHANGED}. Ganti dengan tulisan Anda?`, subTitle: saved }
    if (!(await DialogUtils.showConfirmDialog(question))) return
    this.stored = { ...stored, text: saved }
    return this.saveEdit(edited)
  }

  private setDefaultValue({ description = '', imagePath, tweetType }: FeedModel) {
    this.stored = { text: description, images: imagePath.flatMap(heldFiles) }
    this.mentions.fill(description)
    this.images = this.stored.images
    this.isKwartir = tweetType === 'kwartir_tweet'
  }
  private clear() {
    this.mentions.fill()
    this.images = []
  }
}
