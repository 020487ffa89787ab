import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import type { PickedFile } from '@/platform/files'
import type { ComposedImage } from '@/posts/components/compose_tweet_image'
import { Mentions } from '@/posts/controllers/mentions'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { FeedRepository } from '@/posts/services/feed_repository'
import { urlToFile } from '@/services/repository/download'
import { Lifetime } from '@/state/lifetime'
import { Remote } from '@/state/remote'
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
}

/** What somebody was writing when the session ended. */
const brokenOff = new Map<string, Pick<ComposeTweetController, 'text' | 'images' | 'isKwartir'>>()

/** What somebody writes on a page of its own: a post, a repost, an answer or a change. */
export class ComposeTweetController {
  readonly feedRepository = new FeedRepository()
  readonly mentions = new Mentions(5)
  /** The post that is repeated, answered or changed. */
  readonly related = new Remote(() => this.loadRelated(), { isOnce: true })
  text = ''
  images: ComposedImage[] = []
  /** Puts the cursor into the text field, which sets this. */
  focus?: () => void = undefined
  /** Speaks for the headquarters or unit, not for the person. */
  isKwartir = false
  private isSent = false
  private readonly session = Lifetime.current
  private readonly place: string

  constructor(
    readonly type: ComposeTypeTweet,
    private readonly key = '',
  ) {
    this.place = [cloud.user?.uid, type, key].join()
  }

  onInit() {
    if (this.type === ComposeTypeTweet.Tweet) this.takeUp()
  }
  onClose() {
    const { text, images, isKwartir } = this
    if (this.session.isOver && this.isChanged) brokenOff.set(this.place, { text, images, isKwartir })
  }

  private get edited() {
    return this.type === ComposeTypeTweet.EditTweet ? this.related.value : undefined
  }

  /** The post that stands below the text. */
  get quoted() {
    const { edited, related } = this
    if (edited) return edited.childRetwetkey ?? edited.parentkey
    return this.type === ComposeTypeTweet.Retweet ? related.value : undefined
  }

  get canChooseSender() {
    return this.type === ComposeTypeTweet.Tweet && session().user?.is_pengurus === 1
  }

  /** Leaving now would lose something. */
  get isChanged() {
    const { text, images, edited } = this
    if (this.isSent) return false
    if (!edited) return !!text || images.length > 0
    return text !== (edited.description ?? '') || `${images.map(({ uri }) => uri)}` !== `${edited.imagePath}`
  }

  /** Neither blanks nor pictures say anything alone. */
  get canSend() {
    return !!this.text.trim()
  }

  chooseSender(isKwartir: boolean) {
    this.isKwartir = isKwartir
  }
  onDescriptionChanged(text: string) {
    this.text = text
    this.mentions.onDescriptionChanged(text)
  }
  onUserSelected(user: UserModel) {
    this.text = this.mentions.getDescription(this.text, user)
    this.focus?.()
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
        if (!(await this.savePostFeed())) return
        this.isSent = true
        Nav.back()
        // The plus stands on each tab, most of which do not show the new post.
        if (this.type !== ComposeTypeTweet.EditTweet) MessageUtils.success('Postingan terkirim')
      } catch (error) {
        MessageUtils.failed((error as Error).message)
      }
    })
  }

  private async loadRelated() {
    const post = FeedModel.find(this.key) ?? (await this.feedRepository.getDetailFeed(this.key))
    if (this.type === ComposeTypeTweet.EditTweet) this.setDefaultValue(post)
    this.takeUp()
    return post
  }

  private takeUp() {
    Object.assign(this, brokenOff.get(this.place))
    brokenOff.delete(this.place)
  }

  private savePostFeed() {
    const { key, text, edited, isKwartir } = this
    if (edited) return LoadingUtils.during(() => this.saveEdit(edited))
    const { send } = posts()
    const images = this.images as PickedFile[]
    if (this.type === ComposeTypeTweet.Retweet) return send.repost(this, key, text, images)
    if (this.type === ComposeTypeTweet.Command) return send.comment(this, key, text, images)
    return send.post(this, text, images, isKwartir)
  }

  private async saveEdit(post: FeedModel) {
    const images = await Promise.all(this.images.map((image) => ('name' in image ? image : urlToFile(image.uri))))
    return this.feedRepository.editFeed(post, this.text, images)
  }

  private setDefaultValue({ description = '', imagePath, tweetType }: FeedModel) {
    this.text = description
    this.images = imagePath.map((uri) => ({ uri }))
    this.isKwartir = tweetType === 'kwartir_tweet'
  }
}
