import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const chatRoutes = {
  '/chat-page': soon('ChatScreenPage', { takes: required(text()) }),
  '/user-chat-page': soon('ChatUserListPage'),
  '/user-chat-list': soon('UserChatList'),
}
