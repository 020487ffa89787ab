import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import { prefetch } from '@/platform/prefetch'
import { NotificationService } from '@/services/notification_service'
import { PagedList } from '@/state/paged_list'
import { Controllers } from '@/state/registry'
import { Pages } from '@/utils/page_table'
import { cprint } from '@/utils/utility'
import type { ChatUserModel } from '../models/chat_user_model'
import { ChatRepository } from '../services/chat_repository'
import { isSamePlace } from './chat_channel'

export type ListedChat = { id: string; chat: ChatUserModel; user: UserModel }

/** All conversations of the signed-in person. */
export class ChatUserListController {
  readonly list = new PagedList(() => this.getListChatUser(), Number.POSITIVE_INFINITY)
  private readonly repository = new ChatRepository()
  private stopHearing = () => {}

  onInit() {
    this.stopHearing = NotificationService.hear(({ type }) => {
      if (type === 'NOTIFICATION_MESSAGE') this.list.refresh()
    })
    // What the first conversation needs comes while somebody still looks for it.
    prefetch.whenIdle(() => {
      Pages.of('/chat-page').module().start()
      cloud.documents().catch((error) => cprint(error, { errorIn: 'prefetch' }))
    })
  }
  onClose() {
    this.stopHearing()
  }

  private async getListChatUser(): Promise<ListedChat[]> {
    const chats = await this.repository.getListChat()
    const told = chats.flatMap((chat) => (chat.user ? [{ id: partnerIdOf(chat.user), chat, user: chat.user }] : []))
    const isTold = ({ id }: ListedChat) => told.some((row) => row.id === id)
    // The back end knows one last message of all whose conversations stand in the same place: it hides the others.
    const hidden = this.list.rows.filter((row) => !isTold(row))
    return told
      .flatMap((row) => [row, ...hidden.filter(({ id }) => isSamePlace(id, row.id))])
      .filter(({ id }) => id && !session().isBlocked(id))
  }
}

/** Whom the list shows under this id: a conversation that is opened from it begins with name and photo. */
export const listedPartner = (id: string) =>
  Controllers.isRegistered(ChatUserListController)
    ? Controllers.find(ChatUserListController).list.rows.find((row) => row.id === id)?.user
    : undefined

/** Parents have an account of their own beside those of their children. */
const partnerIdOf = ({ userId, parentId }: UserModel) => userId || parentId
