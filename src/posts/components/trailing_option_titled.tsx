/*
 * Chooses the menu for a post by who is looking: edit and delete for its owner, a report for
 * others, and nothing for guests or without a signed-in cloud user. The post comes from the
 * controller by `postKey`, and `onDelete` gets that loaded post.
 */
import { observer } from 'mobx-react-lite'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { OptionMenu } from '@/components/submenu/option_menu'
import { reportOption } from '@/components/submenu/person_options'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { useController } from '@/state/registry'
import { FeedDetailController } from '../controllers/feed_detail_controller'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'

type Props = { postKey: string; onEdit: () => void; onDelete: (post: FeedModel) => void }

/** The menu of a post that has a page of its own kind: its author changes it, others report it. */
export const TrailingOptionTitled = observer(function TrailingOptionTitled(props: Props) {
  // `Menu` is a component of its own so that its `useController` does not run for those who get no
  // menu.
  return cloud.user && !session().isGuest ? <Menu {...props} /> : null
})

const Menu = observer(function Menu({ postKey, onEdit, onDelete }: Props) {
  const { post } = useController(FeedDetailController, postKey)
  if (!post) return null
  if (posts().isOwn(post)) return <EditDeleteOption onEdit={onEdit} onDelete={() => onDelete(post)} />
  // Without a user there is nobody to report.
  return post.user ? <OptionMenu items={[reportOption(post.user)]} /> : null
})
