/*
 * Chooses the menu of an event by who is looking. Managers edit or delete the event itself, while
 * others get the menu of its post, where the author can delete and the rest can report. Guests,
 * and anybody for whom the post is not there yet, get no menu from OpsiPost.
 */
import { observer } from 'mobx-react-lite'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { OptionMenu } from '@/components/submenu/option_menu'
import { session } from '@/controllers/user_controller'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { isPengelola } from '../controllers/hak_kelola'
import type { KegiatanModel } from '../models/kegiatan_model'

type Props = { kegiatan: KegiatanModel; onDelete: () => void }

/** The menu of an event: those who manage it change it. */
export const OpsiKegiatan = observer(function OpsiKegiatan({ kegiatan, onDelete }: Props) {
  // Without a feed_key there is no post to ask for, so OpsiPost and its controller are not used at
  // all.
  if (!isPengelola(kegiatan)) return kegiatan.feed_key && <OpsiPost feedKey={kegiatan.feed_key} />
  const edit = () => Nav.to('/giat-form-kelola', kegiatan.id)
  return (
    <EditDeleteOption
      onEdit={() => PermissionsMenuUtils.definePermissions('update-kegiatan', edit)}
      onDelete={onDelete}
    />
  )
})

/** Its author takes the post back, all others can report who has published it. */
export const OpsiPost = observer(function OpsiPost({ feedKey }: { feedKey: string }) {
  const { post } = useController(FeedDetailController, feedKey)
  const { user, isGuest } = session()
  if (!user || isGuest || !post) return null
  // Ownership is tested before reporting, so authors are not offered to report themselves.
  // Nav.back is passed for after the deletion, as the page would otherwise stay on a post that is
  // gone.
  if (posts().isOwn(post))
    return <EditDeleteOption onDelete={() => posts().delete(post, { permission: 'delete-feed', after: Nav.back })} />
  // The report page is given the id and name of the author, so a post without a user cannot be
  // reported.
  if (!post.user) return null
  const { userId, userName } = post.user
  const run = () => Nav.to('/report', { userId, userName })
  return <OptionMenu items={[{ code: 'report', text: 'Laporkan', icon: 'report', color: 'primary', run }]} />
})
