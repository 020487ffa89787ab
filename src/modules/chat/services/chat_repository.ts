import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import type { Values } from '@/services/repository/request'
import { ChatMessage } from '../models/chat_message'
import { ChatUserModel } from '../models/chat_user_model'

/** The back end knows the last message of each conversation, and tells its receiver. */
export class ChatRepository extends Repository {
  getListChat = () => this.list('general/last-message', ChatUserModel)

  submitChat = (message: ChatMessage, channelId: string, isSendMessage: boolean) =>
    this.submitAs(message, 'update-or-create', valuesOf(message, channelId, isSendMessage))
  /** Answers the address at which the picture is found from now on. */
  async submitChatWithImage(message: ChatMessage, channelId: string, image: PickedFile) {
    const values = { ...valuesOf(message, channelId, true), image }
    return ChatMessage.fromJson(await this.submitAs(message, 'update-or-create-with-image', values)).image
  }

  private submitAs = ({ sender_id: userID }: ChatMessage, path: string, values: Values) =>
    this.write('post', `general/last-message/${path}`, values, 'FormData', { userID })
}

/** Whoever holds the session is the sender: the back end refuses to write in another name. */
const valuesOf = (
  { receiverId, senderName, sender_id, message }: ChatMessage,
  channelId: string,
  isSendMessage: boolean,
) => ({ receiverId, senderName, sender_id, channelId, message, isSendMessage })
