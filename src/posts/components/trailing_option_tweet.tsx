import { observer } from 'mobx-react-lite'
import { type Option, OptionMenu } from '@/components/submenu/option_menu'
import { personOptions } from '@/components/submenu/person_options'
import { session } from '@/controllers/user_controller'
import { posts } from '../controllers/posts_controller'
import type { FeedModel } from '../models/feed_model'

type Props = {
  model: FeedModel
  isOwnPost: boolean
  /** Changes the post in place of the composer. */
  onEdit?: () => void
}

/** The menu at the end of a post's first line. Guests and parents have none. */
export const TrailingOptionTweet = observer(function TrailingOptionTweet({ model, isOwnPost, onEdit }: Props) {
  const { isGuest, isParent } = session()
  const { user } = model
  if (isGuest || isParent) return null
  if (isOwnPost) return <OptionMenu items={ownOptions(model, onEdit)} />
  return user && <OptionMenu items={personOptions(user)} />
})

const ownOptions = (model: FeedModel, edit = () => posts().edit(model)): Option[] => [
  { code: 'ubah', text: 'Ubah', icon: 'edit', color: 'primary', run: edit },
  { code: 'delete', text: 'Hapus', icon: 'trash', color: 'error', run: () => posts().delete(model) },
]
