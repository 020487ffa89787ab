/*
 * Joins the live messages of one conversation with those still on their way, and derives from both
 * what the screen shows and whether more can be written. The messages and this controller share
 * one channel, while the outbox is put into the registry. Opening begins the listening, the
 * hearing of notifications and a wait that may ask for a parent's possible partners; closing ends
 * these and leaves in the outbox what has yet to arrive.
 */
import { when } from 'mobx'
import { session } from '@/controllers/user_controller'
import { mayTalkTo } from '@/members/controllers/may_talk'
import { markRead } from '@/modules/notification/controllers/badge'
import { cloud } from '@/platform/cloud/cloud'
import { NotificationService } from '@/services/notification_service'
import { UserRepository } from '@/services/repository/user_repository'
import { Lifetime } from '@/state/lifetime'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { copy } from '@/utils/copy'
import { MessageUtils } from '@/utils/message_utils'
import { type ChatMessage, DELETED } from '../models/chat_message'
import { ChatRepository } from '../services/chat_repository'
import { ChatChannel } from './chat_channel'
import { ChatMessages } from './chat_messages'
import { ChatOutbox } from './chat_outbox'
import { listedPartner } from './chat_user_list_controller'

/** The conversation with one person. */
export class ChatScreenController {
  readonly partner = new Remote(() => new UserRepository().getUserDetail(this.partnerId))
  /** With whom a parent may begin to talk. */
  private readonly offered = new Remote(() => new UserRepository().getListMessageParent(''))
  readonly messages: ChatMessages
  readonly outbox: ChatOutbox
  private readonly channel: ChatChannel
  private readonly repository = new ChatRepository()
  private stopHearing = () => {}
  private stopAsking = () => {}

  constructor(private readonly partnerId: string) {
    this.channel = new ChatChannel(partnerId)
    this.messages = new ChatMessages(this.channel)
    // Put under the partner's id, as the row of the same person in the list of conversations does,
    // so that both speak of the same unsent messages.
    this.outbox = Controllers.put(ChatOutbox, partnerId)
  }

  onInit() {
    this.start()
    // Runs at most once, when a parent is signed in and the conversation turns out to be empty.
    // Nobody else causes this request.
    this.stopAsking = when(() => session().isParent && this.isNew, this.offered.start)
    this.stopHearing = NotificationService.hear(({ key, type }) => {
      const isRead = type === 'NOTIFICATION_MESSAGE' && key === this.partnerId && this.channel.isShown
      // While the messages have failed to load, the new one may not be on the screen, so it is not
      // marked as read.
      if (!isRead || this.messages.error) return false
      markRead(key, type)
      return true
    })
  }
  onClose() {
    this.stopHearing()
    this.stopAsking()
    this.messages.end()
    // Ending the listening leaves the rows in place, so they still tell what has arrived. What
    // stands in them or is done is dropped; a failed message stays for another try.
    this.outbox.sent = this.waiting.filter(({ isDone }) => !isDone)
  }

  start() {
    this.partner.reload()
    this.messages.start()
  }

  /** Parents have none of their own: for them the back end answers with that of a child, or not at all. */
  get profile() {
    const { value } = this.partner
    return value?.userId === this.partnerId ? value : listedPartner(this.partnerId)
  }
  /** Everybody signs what they write. */
  get name() {
    const signed = this.messages.rows.find((message) => !this.isMine(message))
    // The rows begin with the newest, so the latest signature of the partner is found. An empty
    // name also falls through to the next choice, and at the end to the reason why the profile did
    // not load.
    return this.profile?.displayName || signed?.senderName || this.partner.error
  }
  /** Whether nothing can be written to this person. */
  get isClosed() {
    const { offered, profile, partnerId } = this
    if (session().isBlocked(partnerId)) return true
    if (!session().isParent || !this.isNew) return false
    // Until the offer has come, the partner counts as offered, and the field stays open. If it
    // then holds A and B, a conversation with C closes, unless the profile of C is known and
    // mayTalkTo agrees.
    const isOffered = !offered.value || offered.value.some(({ userId }) => userId === partnerId)
    return !isOffered && !(profile && mayTalkTo(profile))
  }
  private get isNew() {
    // Without isKnown, a conversation that is still loading would pass for a new one.
    return this.messages.isKnown && !this.messages.rows.length
  }

  /** The newest first, without what the reader has put away. */
  get rows() {
    return this.messages.rows.filter((message) => this.isMine(message) || !message.seen)
  }
  /** What has yet to arrive, the oldest first. */
  get waiting() {
    return this.outbox.notIn(this.messages.rows)
  }

  isMine({ sender_id }: ChatMessage) {
    return sender_id === this.channel.ownId
  }

  copyChat({ message }: ChatMessage) {
    return copy(message || '-', () => MessageUtils.general('Pesan disalin ke papan klip'))
  }

  /** The sender takes a message back for both; its receiver only puts it away. */
  deleteMessage(message: ChatMessage) {
    const isMine = this.isMine(message)
    const change = isMine ? { message: DELETED, image: '' } : { seen: true }
    const changed = { ...message, ...change }
    // Taken before the question is put, so that both writes belong to the session in which it was
    // asked, however late the answer comes.
    const { current } = Lifetime
    const run = async () => {
      const documents = await current.keep(cloud.documents())
      // Compared after the answer, since a newer message may have come while the question stood
      // open. The back end keeps the last message alone, so taking back an older one must not
      // overwrite it. It also goes first: if it fails, the document stays as it was.
      const isLast = message.key === this.messages.rows[0]?.key
      if (isMine && isLast) await this.repository.submitChat(changed, this.channel.name, false)
      await current.keep(documents.write(this.channel.path, message.key, change))
    }
    return runAction({
      confirm: {
        title: 'Hapus pesan ini?',
        subTitle: isMine ? `Pesan juga terhapus untuk ${this.name}` : 'Pesan hanya terhapus untuk Anda',
        isRed: true,
      },
      run,
      // Runs with the full message, where the cloud was given the changed fields alone. The sender
      // then sees the substitute text, while for the receiver the row drops out of the filtered
      // rows.
      after: () => this.messages.replace(changed),
    })
  }
}
