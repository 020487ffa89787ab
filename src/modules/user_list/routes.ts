import { TypeListUser } from '@/constants/enum'
import { required, text } from '@/utils/record'
import { page, soon } from '@/utils/route'

export const userListRoutes = {
  '/pengguna-blok-list': page(() => import('./views/user_list_page'), { fixed: { type: TypeListUser.Block } }),
  '/pengguna-bisu-list': page(() => import('./views/user_list_page'), { fixed: { type: TypeListUser.Mute } }),
  '/uer-like-list': soon('UserLikeList', { takes: required(text()) }),
  '/uer-repost-list': soon('UserRepostList', { takes: required(text()) }),
  '/pengguna-follower-list': page(() => import('./views/user_list_page'), {
    takes: text(),
    fixed: { type: TypeListUser.Followers },
  }),
  '/pengguna-following-list': page(() => import('./views/user_list_page'), {
    takes: text(),
    fixed: { type: TypeListUser.Following },
  }),
  '/viewers-list': soon('ViewersListPage', { takes: required(text()) }),
  '/polling-list': soon('PollingListPage'),
  '/kegiatan-user-list': soon('KegiatanUserListPage'),
  '/kegiatan-user-list-revamp': soon('KegiatanRevampUserListPage'),
}
