import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import type { PickedFile } from '@/platform/files'
import { urlToFile } from '@/services/repository/download'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Remote } from '@/utils/remote'
import { ComposeTypeTweet } from '../models/compose_type_tweet'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'
import { Mentions } from './mentions'
import { posts } from './posts_controller'

/** A picture that was picked, or one that the post has had before. */
export type ComposedImage = PickedFile | { uri: string }

type Save = () => Promise<FeedModel>

/** Which accounts may send, and how. */
const kinds = {
  [ComposeTypeTweet.Tweet]: { permission: 'create-feed-post', publish: (save: Save) => posts().publish(save) },
  [ComposeTypeTweet.Retweet]: { permission: 'create-feed-repost', publish: (save: Save) => posts().publish(save) },
  [ComposeTypeTweet.Command]: {
    permission: 'create-feed-comment',
    publish: (save: Save) => posts().publishComment(save),
  },
  [ComposeTypeTweet.EditTweet]: { permission: 'update-feed', publish: (save: Save) => LoadingUtils.during(save) },
}

/** What somebody writes on a page of its own: a post, a repost, an answer or a change. */
export class ComposeTweetController {
  readonly feedRepository = new FeedRepository()
  readonly mentions = new Mentions(5)
  /** The post that is repeated, answered or changed. */
  readonly related = new Remote(async () => FeedModel.find(this.key) ?? this.feedRepository.getDetailFeed(this.key))
  text = ''
  images: ComposedImage[] = []
  /** Speaks for the headquarters or unit, not for the person. */
  isKwartir = false
  private isSent = false

  constructor(
    readonly type: ComposeTypeTweet,
    private readonly key = '',
  ) {}

  async onInit() {
    if (this.type === ComposeTypeTweet.Tweet) return
    await this.related.reload()
    if (this.edited) this.setDefaultValue(this.edited)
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

  chooseSender(isKwartir: boolean) {
    this.isKwartir = isKwartir
  }
  onDescriptionChanged(text: string) {
    this.text = text
    this.mentions.onDescriptionChanged(text)
  }
  onUserSelected(user: UserModel) {
    this.text = this.mentions.getDescription(this.text, user)
  }
  uploadImage(file: PickedFile) {
    const takesSeveral = [ComposeTypeTweet.Tweet, ComposeTypeTweet.EditTweet].includes(this.type)
    this.images = takesSeveral ? [...this.images, file] : [file]
  }
  onCrossIconPressed(index: number) {
    this.images = this.images.filter((_, place) => place !== index)
  }

  send() {
    const { permission, publish } = kinds[this.type]
    PermissionsMenuUtils.definePermissions(permission, async () => {
      try {
        if (!(await publish(this.savePostFeed))) return
        this.isSent = true
        Nav.back()
      } catch (error) {
        MessageUtils.failed((error as Error).message)
      }
    })
  }

  private async savePostFeed() {
    const { feedRepository, key, text } = this
    const images = await Promise.all(this.images.map((image) => ('name' in image ? image : urlToFile(image.uri))))
    switch (this.type) {
      case ComposeTypeTweet.Tweet:
        return this.isKwartir ? feedRepository.postFeedKwartir(text, images) : feedRepository.postFeed(text, images)
      case ComposeTypeTweet.Retweet:
        return feedRepository.postRepostFeed(key, text, images[0])
      case ComposeTypeTweet.Command:
        return feedRepository.postCommandFeed(key, text, images[0])
      case ComposeTypeTweet.EditTweet:
        return feedRepository.editFeed(this.edited as FeedModel, text, images)
    }
  }

  private setDefaultValue({ description = '', imagePath, tweetType }: FeedModel) {
    this.text = description
    this.images = imagePath.map((uri) => ({ uri }))
    this.isKwartir = tweetType === 'kwartir_tweet'
  }
}
