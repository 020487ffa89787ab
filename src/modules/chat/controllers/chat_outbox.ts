import { compareStructural, reaction } from 'mobx'
import { cloud } from '@/platform/cloud/cloud'
import type { PickedFile } from '@/platform/files'
import { generateNonce } from '@/platform/nonce'
import { explained } from '@/services/repository/unanswered'
import { Lifetime } from '@/state/lifetime'
import { observed } from '@/state/observed'
import { runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { MessageUtils } from '@/utils/message_utils'
import { Preferences } from '@/utils/preferences'
import { ChatMessage } from '../models/chat_message'
import { ChatRepository } from '../services/chat_repository'
import { ChatChannel } from './chat_channel'
import { listedPartner } from './chat_user_list_controller'

/** What older versions of the app can send. */
const LONGEST = 399

/** A message on its way. What has been done of it is not done again when the rest is tried once more. */
export class SentMessage {
  /** Why it has not arrived. */
  error = ''
  isDone = false
  /** Whether the back end has taken it, and told its receiver. */
  isTold = false

  constructor(
    public message: ChatMessage,
    readonly picture?: PickedFile,
  ) {
    observed(this)
  }
}

/** What the phone keeps of it. Pictures would fill its store. */
type Kept = { text: string; sent: (Pick<SentMessage, 'message' | 'isTold'> & { hadPicture: boolean })[] }

function sentBefore({ message, isTold, hadPicture }: Kept['sent'][number]) {
  const error = hadPicture && !isTold ? 'Gambarnya tidak ikut tersimpan' : 'Aplikasi sempat ditutup'
  return Object.assign(new SentMessage(message), { isTold, error })
}

/** What somebody writes to one person. It stays until it has arrived, also where the app ends before. */
export class ChatOutbox {
  text = ''
  picture?: PickedFile = undefined
  /** The oldest first. */
  sent: SentMessage[] = []
  private readonly repository = new ChatRepository()
  private readonly channel: ChatChannel
  private readonly session = Lifetime.current
  private last = Promise.resolve()
  private stop = () => {}

  constructor(partnerId: string) {
    this.channel = new ChatChannel(partnerId)
    const { text = '', sent = [] } = Preferences.getUnsent<Kept>(this.channel.ownId, partnerId) ?? {}
    this.text = text
    this.sent = sent.map(sentBefore)
  }

  onInit() {
    const { ownId, partnerId } = this.channel
    this.stop = reaction(
      () => this.kept,
      (kept) => Preferences.addUnsent(ownId, partnerId, kept),
      { equals: compareStructural },
    )
  }
  onClose() {
    this.stop()
  }

  private get kept(): Kept | undefined {
    const { text } = this
    const sent = this.sent
      .filter(({ isDone }) => !isDone)
      .map(({ message, isTold, picture }) => ({ message, isTold, hadPicture: !!picture }))
    return text || sent.length ? { text, sent } : undefined
  }

  get canSend() {
    return !!this.text.trim()
  }
  get hasFailed() {
    return this.sent.some(({ error }) => error)
  }

  type(text: string) {
    this.text = text
  }
  pick(picture?: PickedFile) {
    this.picture = picture
  }

  submitMessage() {
    const message = this.text.trim()
    if (message.length > LONGEST) return MessageUtils.failed(`Pesan paling panjang ${LONGEST} karakter`)
    const { ownId, partnerId, senderName } = this.channel
    // With a key of its own it stands in the conversation once, however often it is sent.
    const written = { key: generateNonce(), sender_id: ownId, receiverId: partnerId, senderName, message }
    const sent = new SentMessage(ChatMessage.fromJson(written), this.picture)
    this.sent = [...this.sent, sent]
    this.text = ''
    this.picture = undefined
    this.send(sent)
  }

  /** One after the other, so that they arrive in the order in which they were written. */
  send(sent: SentMessage) {
    sent.error = ''
    this.last = this.last.then(() => this.deliver(sent))
  }

  remove(sent: SentMessage) {
    return runAction({
      confirm: { title: 'Hapus pesan ini?', subTitle: 'Pesan belum terkirim', isRed: true },
      run: async () => {
        this.sent = this.sent.filter((other) => other !== sent)
      },
    })
  }

  /** What stands in the conversation has arrived, also where nobody has answered. */
  notIn(rows: ChatMessage[]) {
    const arrived = new Set(rows.map(({ key }) => key))
    return this.sent.filter(({ message }) => !arrived.has(message.key))
  }

  private async deliver(sent: SentMessage) {
    if (sent.isDone) return
    const { path, name } = this.channel
    const time = DateTimeUtils.getTimeNowGmt7()
    const now = { created_at: DateHelper.serverMoment(time), timeStamp: `${+time}` }
    sent.message = { ...sent.message, ...now }
    try {
      const documents = await this.session.keep(cloud.documents())
      // The back end goes first: what it refuses is not to be read by anybody.
      if (!sent.isTold) await this.tell(sent, name)
      // Whoever has gone back meanwhile reads the message before it in the list.
      if (!this.channel.isShown) refreshShown()
      await this.session.keep(documents.write(path, sent.message.key, ChatMessage.toJson(sent.message)))
      sent.isDone = true
    } catch (error) {
      sent.error = explained(error).message
      if (this.channel.isShown) return
      // The list shows only conversations that the back end knows.
      const way = listedPartner(this.channel.partnerId)
        ? 'Buka percakapannya untuk mengirim lagi'
        : 'Pilih lagi penerimanya untuk mengirim'
      MessageUtils.failed(`Pesan belum terkirim. ${way}`)
    }
  }

  private async tell(sent: SentMessage, channelId: string) {
    const { message, picture } = sent
    if (picture) {
      const image = await this.repository.submitChatWithImage(message, channelId, picture)
      sent.message = { ...message, image }
    } else await this.repository.submitChat(message, channelId, true)
    sent.isTold = true
  }
}
