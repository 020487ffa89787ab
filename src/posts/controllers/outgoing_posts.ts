import { session } from '@/controllers/user_controller'
import type { HeldFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import { filesToSend } from '@/services/repository/download'
import { UnsentError } from '@/services/repository/request'
import { isRefusal } from '@/services/repository/unanswered'
import { refreshShown, retryShown } from '@/state/shown'
import { getTimeNow, isTimeKnown } from '@/utils/clock'
import { momentOf } from '@/utils/date_helper'
import { LoadingUtils } from '@/utils/loader'
import type { FeedModel } from '../models/feed_model'
import { FeedRepository } from '../services/feed_repository'

type OutgoingPost = {
  /** The writing that it ends: sent again from there it is another try, from elsewhere it is meant once more. */
  from: object
  /** Under which post, or in whose name: anywhere else it is another one. */
  to: string
  text: string
  images: PickedFile[]
  /** The key of the post that it repeats. */
  repeats?: string
  send: () => Promise<FeedModel>
  /** The newest of those among which it stands once it has arrived. */
  newest: () => Promise<FeedModel[]>
}

type SentPost = OutgoingPost & {
  since: number
  others: FeedModel[]
  /** The key of what has arrived after all, once it is corrected: whether it has the new words yet, nobody knows. */
  corrected?: string
}

const NEWEST = { page: 1, limit: 10 }
/** The back end tells times in whole seconds. */
const TOLERANCE = 5000

/**
 * Sends what people write, each thing once: what has had no answer is looked for, at once and before it is sent again.
 * Each way of sending answers the saved post, and nothing to a second tap.
 */
export class OutgoingPosts {
  private readonly feedRepository = new FeedRepository()
  /** What was sent from there last and is without an answer, by where it would stand. */
  private readonly unanswered = new WeakMap<object, Map<string, SentPost>>()
  /** From where something is being sent. */
  private readonly busy = new WeakSet<object>()
  /** The promise before the first post is given once. */
  private hasPromised = false

  constructor(private readonly onArrived: (post: FeedModel) => void) {}

  /** `isKwartir`: in the name of the headquarters or unit whose officer the writer is. */
  post(from: object, text: string, images: PickedFile[], isKwartir: boolean) {
    const { postFeed, postFeedKwartir, getListFeedKwartir } = this.feedRepository
    const body = `${session().user?.hak_edit_id_sekolah}`
    return this.publish({
      from,
      to: isKwartir ? body : '',
      text,
      images,
      send: () => (isKwartir ? postFeedKwartir : postFeed)(text, images),
      newest: () => (isKwartir ? getListFeedKwartir(body, NEWEST) : this.ownNewest()),
    })
  }
  repost(from: object, key: string, text = '', images: PickedFile[] = []) {
    const send = () => this.feedRepository.postRepostFeed(key, text, images[0])
    return this.publish({ from, to: key, text, images, repeats: key, send, newest: () => this.ownNewest() })
  }
  comment(from: object, key: string, text: string, images: PickedFile[]) {
    const send = () => this.feedRepository.postCommandFeed(key, text, images[0])
    const newest = async () => (await this.feedRepository.getDetailFeed(key)).replyTweetKeyList ?? []
    return this.once(from, () => this.deliver({ from, to: key, text, images, send, newest }))
  }

  /** The pictures that a post keeps are sent with it again. */
  async edit(post: FeedModel, text: string, images: HeldFile[]) {
    const edited = await this.feedRepository.editFeed(post, text, await filesToSend(images))
    retryShown()
    return edited
  }

  private publish(outgoing: OutgoingPost) {
    return this.once(outgoing.from, async () => {
      if (!this.hasPromised && !session().user?.count_post) await confirmFirstPost()
      this.hasPromised = true
      return this.deliver(outgoing)
    })
  }

  private async once(from: object, publish: () => Promise<FeedModel>) {
    if (this.busy.has(from)) return
    this.busy.add(from)
    try {
      return await publish()
    } finally {
      this.busy.delete(from)
    }
  }

  private async deliver(outgoing: OutgoingPost) {
    const post = await LoadingUtils.during(() => this.sendOrFind(outgoing), { isSending: true })
    this.onArrived(post)
    // The connection that has carried it carries the rest of the page, too.
    retryShown()
    return post
  }

  private async sendOrFind(outgoing: OutgoingPost) {
    const { from, to, text, images } = outgoing
    const unanswered = this.unanswered.get(from) ?? new Map<string, SentPost>()
    this.unanswered.set(from, unanswered)
    const earlier = unanswered.get(to)
    const there = earlier && (await find(earlier))
    if (there) {
      // Whoever corrects what has arrived after all does not mean a second one.
      if (!isSame(earlier, outgoing)) earlier.corrected = there.key
      const post = earlier.corrected ? await this.feedRepository.editFeed(there, text, images) : there
      unanswered.delete(to)
      return post
    }
    // Where nobody tells the time, a new one is known by not having been there before.
    const sent = isTimeKnown()
      ? { ...outgoing, since: +getTimeNow() - TOLERANCE, others: [] }
      : { ...outgoing, since: 0, others: await outgoing.newest() }
    try {
      const post = await outgoing.send()
      unanswered.delete(to)
      return post
    } catch (error) {
      if (isRefusal(error) || error instanceof UnsentError) throw error
      unanswered.set(to, sent)
      const post = await find(sent).catch(() => undefined)
      if (!post) {
        // Where it has arrived after all, it shows before somebody writes it again.
        refreshShown()
        throw error
      }
      unanswered.delete(to)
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

const find = async ({ text, images, repeats, newest, since, others, corrected }: SentPost) =>
  (await newest()).find((post) =>
    corrected
      ? post.key === corrected
      : post.userId === session().user?.userId &&
        (post.description ?? '').trim() === text.trim() &&
        post.imagePath.length === images.length &&
        post.childRetwetkey?.key === repeats &&
        +momentOf(post.createdAt) >= since &&
        !others.some(({ key }) => key === post.key),
  )

async function confirmFirstPost() {
  const { FirstFormConfirmDialog } = await import('../components/first_form_confirm_dialog')
  if (!(await FirstFormConfirmDialog.show())) throw new Error('Silahkan lakukan konfirmasi terlebih dahulu ')
}
