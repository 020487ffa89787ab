import { session } from '@/controllers/user_controller'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { isOver, type Polling, type PollingModel } from '../models/polling_model'
import { PollingRepository } from '../services/polling_repository'

/** One poll, and what the person chooses in it. */
export class DetailPollingController {
  private readonly pollingRepository = new PollingRepository()
  /** Null when there is no such poll, or no longer. */
  readonly polling = new Remote(() => this.pollingRepository.getDetaillPolling(this.key))
  private chosen?: Polling = undefined

  constructor(private readonly key: string) {}

  get isOwn() {
    return this.polling.value?.userId === this.me
  }
  get hasVoted() {
    return !!this.polling.value?.pollingList.includes(this.me)
  }
  canVote() {
    return !this.isOver() && !this.hasVoted
  }

  /** What the person has voted for, or is about to. */
  isChosen({ key, answer, userList }: Polling) {
    if (this.isOver()) return false
    // Until the first vote, its author may put another text there.
    return this.hasVoted ? userList.includes(this.me) : key === this.chosen?.key && answer === this.chosen.answer
  }
  choose(option: Polling) {
    this.chosen = option
  }

  submitVote() {
    const chosen = this.polling.value?.polling.find(this.isChosen)
    if (!chosen) return MessageUtils.general('anda belum memilih vote')
    const textOf = (polling: PollingModel | null) => {
      const option = polling?.polling.find(({ key }) => key === chosen.key)
      return option && { id: option.key, answer: option.answer }
    }
    return runAction({
      permission: 'get-polling-view',
      about: new Seen(this.polling, textOf),
      run: () => this.pollingRepository.postPilihPolling(chosen.tweetKey, chosen.key),
      after: () => this.showVote(chosen.key),
      success: 'Berhasil vote polling',
      failure: ({ message }) => (this.hasVoted ? 'anda sudah vote polling ini' : message),
    })
  }

  /** Nobody votes a second time while the new shares are on their way. */
  private showVote(key: string) {
    const { value } = this.polling
    if (!value) return
    const polling = value.polling.map((option) =>
      option.key === key ? { ...option, userList: [...option.userList, this.me] } : option,
    )
    this.polling.value = { ...value, polling, pollingList: [...value.pollingList, this.me] }
  }

  edit() {
    PermissionsMenuUtils.definePermissions('post-polling', () => Nav.to('/add-polling', this.key))
  }
  delete(post: FeedModel) {
    return posts().delete(post, {
      permission: 'delete-feed',
      confirm: { title: 'Konfirmasi', subTitle: 'Yakin ingin menghapus polling ini ?', isRed: true },
      after: Nav.back,
    })
  }

  /** Asked each time: that an hour has come changes nothing here. */
  private isOver() {
    return !this.polling.value || isOver(this.polling.value)
  }
  private get me() {
    return session().user?.userId ?? ''
  }
}
