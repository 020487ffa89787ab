/*
 * Ties two chat paths to pages imported on demand; a conversation cannot open without its text.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

export const chatRoutes = {
  '/chat-page': page(() => import('./views/chat_screen_page'), { takes: required(text()) }),
  '/user-chat-page': page(() => import('./views/chat_user_list_page'), { key: 'get-last-message' }),
}
