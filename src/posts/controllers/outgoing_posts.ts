import { session } from '@/controllers/user_controller'
import type { PickedFile } from '@/platform/files'
import { isUnanswered } from '@/services/repository/unanswered'
import { getTimeNow } from '@/utils/clock'
import { momentOf } from '@/utils/date_helper'
import { LoadingUtils } from '@/utils/loader'
import { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'

type OutgoingPost = {
  /** Where it is written: the same text from there is another try, from elsewhere it is meant once more. */
  from: object
  text: string
  images: PickedFile[]
  /** The keys of the posts that it answers and repeats. */
  answers?: string
  repeats?: string
  send: () => Promise<FeedModel>
  /** The newest of those among which it stands once it has arrived. */
  newest: () => Promise<FeedModel[]>
}

type SentPost = OutgoingPost & { since: number }

const NEWEST = { page: 1, limit: 10 }
/** The back end tells times in whole seconds. */
const TOLERANCE = 5000

/**
 * Sends what people write, each thing once: what has had no answer is looked for, at once and before it is sent again.
 * Each way of sending answers the saved post, and nothing to a second tap.
 */
export class OutgoingPosts {
  private readonly feedRepository = new FeedRepository()
  /** What was sent from there last and is without an answer. */
  private readonly unanswered = new WeakMap<object, SentPost>()
  private isBusy = false
  /** The promise before the first post is given once. */
  private hasPromised = false

  constructor(private readonly onArrived: (post: FeedModel) => void) {}

  /** `isKwartir`: in the name of the headquarters or unit whose officer the writer is. */
  post(from: object, text: string, images: PickedFile[], isKwartir: boolean) {
    const { postFeed, postFeedKwartir, getListFeedKwartir } = this.feedRepository
    const body = `${session().user?.hak_edit_id_sekolah}`
    return this.publish({
      from,
      text,
      images,
      send: () => (isKwartir ? postFeedKwartir : postFeed)(text, images),
      newest: () => (isKwartir ? getListFeedKwartir(body, NEWEST) : this.ownNewest()),
    })
  }
  repost(from: object, key: string, text = '', images: PickedFile[] = []) {
    const send = () => this.feedRepository.postRepostFeed(key, text, images[0])
    return this.publish({ from, text, images, repeats: key, send, newest: () => this.ownNewest() })
  }
  comment(from: object, key: string, text: string, images: PickedFile[]) {
    const send = () => this.feedRepository.postCommandFeed(key, text, images[0])
    const newest = async () => (await this.feedRepository.getDetailFeed(key)).replyTweetKeyList ?? []
    return this.once(() => this.deliver({ from, text, images, answers: key, send, newest }))
  }

  private publish(outgoing: OutgoingPost) {
    return this.once(async () => {
      if (!this.hasPromised && !session().user?.count_post) await confirmFirstPost()
      this.hasPromised = true
      return this.deliver(outgoing)
    })
  }

  private async once(publish: () => Promise<FeedModel>) {
    if (this.isBusy) return
    this.isBusy = true
    try {
      return await publish()
    } finally {
      this.isBusy = false
    }
  }

  private async deliver(outgoing: OutgoingPost) {
    const post = await LoadingUtils.during(() => this.sendOrFind(outgoing))
    // Not every answer brings them along.
    post.description ??= outgoing.text
    if (outgoing.answers) post.parentkey ??= FeedModel.find(outgoing.answers)
    this.onArrived(post)
    return post
  }

  private async sendOrFind(outgoing: OutgoingPost) {
    const { from, text, images } = outgoing
    const earlier = this.unanswered.get(from)
    const there = earlier && (await find(earlier))
    if (there) {
      // Whoever corrects what has arrived after all does not mean a second one.
      const post = isSame(earlier, outgoing) ? there : await this.feedRepository.editFeed(there, text, images)
      this.unanswered.delete(from)
      return post
    }
    const sent = { ...outgoing, since: +getTimeNow() - TOLERANCE }
    try {
      const post = await outgoing.send()
      this.unanswered.delete(from)
      return post
    } catch (error) {
      if (!isUnanswered(error)) throw error
      this.unanswered.set(from, sent)
      const post = await find(sent).catch(() => undefined)
      if (!post) throw error
      this.unanswered.delete(from)
      return post
    }
  }

  private ownNewest() {
    return this.feedRepository.getListFeedProfile(session().user?.userId ?? '', NEWEST)
  }
}

const isSame = (one: OutgoingPost, other: OutgoingPost) =>
  one.text.trim() === other.text.trim() &&
  one.images.length === other.images.length &&
  one.images.every((image, index) => image === other.images[index])

const find = async ({ text, images, repeats, newest, since }: SentPost) =>
  (await newest()).find(
    (post) =>
      post.userId === session().user?.userId &&
      (post.description ?? '').trim() === text.trim() &&
      post.imagePath.length === images.length &&
      post.childRetwetkey?.key === repeats &&
      +momentOf(post.createdAt) >= since,
  )

async function confirmFirstPost() {
  const { FirstFormConfirmDialog } = await import('../components/first_form_confirm_dialog')
  if (!(await FirstFormConfirmDialog.show())) throw new Error('Silahkan lakukan konfirmasi terlebih dahulu ')
}
