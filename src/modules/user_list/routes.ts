/*
 * Maps many paths to one page; they differ in the `type` that each fixes and in the argument that
 * it takes.
 */
import { TypeListUser } from '@/constants/enum'
import { required, text } from '@/state/record'
import { page, personal } from '@/utils/route'

/**
 * A function around `import()`, so the page is loaded when this is called and not when the table
 * is read.
 */
const people = () => import('./views/user_list_page')

/**
 * A path with `required(text())` needs the id of what its people belong to. The follower and
 * following lists may go without one, as the controller then takes the viewer's own id.
 */
export const userListRoutes = {
  '/pengguna-blok-list': page(people, { fixed: { type: TypeListUser.Block } }),
  '/pengguna-bisu-list': page(people, { fixed: { type: TypeListUser.Mute } }),
  '/uer-like-list': page(people, { takes: required(text()), fixed: { type: TypeListUser.Like } }),
  '/uer-repost-list': page(people, { takes: required(text()), fixed: { type: TypeListUser.Repost } }),
  '/pengguna-follower-list': page(people, { takes: text(), fixed: { type: TypeListUser.Followers } }),
  '/pengguna-following-list': page(people, { takes: text(), fixed: { type: TypeListUser.Following } }),
  '/viewers-list': page(people, { takes: required(text()), fixed: { type: TypeListUser.View } }),
  '/polling-list': page(people, { takes: required(text()), fixed: { type: TypeListUser.PollingList } }),
  '/kegiatan-user-list': page(people, { takes: required(text()), fixed: { type: TypeListUser.Kegiatan } }),
  '/kegiatan-user-list-revamp': page(people, {
    takes: required(text()),
    fixed: { type: TypeListUser.KegiatanRevamp },
  }),
  '/user-chat-list': page(people, { key: 'post-last-message', fixed: { type: TypeListUser.Message } }),
  '/search-user': page(people, {
    key: 'get-search-list-user',
    takes: personal(text()),
    fixed: { type: TypeListUser.User },
  }),
}
