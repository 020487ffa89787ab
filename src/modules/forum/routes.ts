/*
 * Ties the forum's paths to pages loaded by dynamic import; a thread's page requires its key,
 * while the form and its two pickers take one only when an existing thread is changed.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

export const forumRoutes = {
  '/forum': page(() => import('./views/forum_page'), { for: 'everybody' }),
  '/detail-forum': page(() => import('./views/detail_forum_page'), { for: 'everybody', takes: required(text()) }),
  '/compose-forum': page(() => import('./views/compose/compose_forum_page'), { takes: text() }),
  '/list-kategori': page(() => import('./views/compose/list_kategori_page'), { takes: text() }),
  '/list-wilayah': page(() => import('./views/compose/list_wilayah_page'), { takes: text() }),
}
