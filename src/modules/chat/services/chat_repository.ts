import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { ChatMessage } from '../models/chat_message'
import { ChatUserModel } from '../models/chat_user_model'

/** The back end knows the last message of each conversation, and tells its receiver. */
export class ChatRepository extends Repository {
  getListChat = () => this.list('general/last-message', ChatUserModel)

  submitChat = (message: ChatMessage, channelId: string, isSendMessage: boolean) =>
    this.write('post', 'general/last-message/update-or-create', valuesOf(message, channelId, isSendMessage))
  /** Answers the address at which the picture is found from now on. */
  async submitChatWithImage(message: ChatMessage, channelId: string, image: PickedFile) {
    const values = { ...valuesOf(message, channelId, true), image }
    const stored = await this.write('post', 'general/last-message/update-or-create-with-image', values)
    return ChatMessage.fromJson(stored).image
  }
}

/** Whoever holds the session is the sender: the back end refuses to write in another name. */
const valuesOf = (
  { receiverId, senderName, sender_id, message }: ChatMessage,
  channelId: string,
  isSendMessage: boolean,
) => ({ receiverId, senderName, sender_id, channelId, message, isSendMessage })
