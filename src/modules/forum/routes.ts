import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const forumRoutes = {
  '/forum': soon('ForumPage', { for: 'everybody' }),
  '/detail-forum': soon('DetailForumPage', { for: 'everybody', takes: required(text()) }),
  '/compose-forum': soon('ComposeForumPage'),
  '/list-kategori': soon('ListKategoriPage'),
  '/list-wilayah': soon('ListWilayahPage'),
}
