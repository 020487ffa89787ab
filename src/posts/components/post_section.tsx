import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { PageBottom } from '@/components/frame/page'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FeedDetailController } from '../controllers/feed_detail_controller'
import { CommentIconsRow } from './comment_icons_row'
import { CommentListView } from './comment_list_view'
import { CommentTextField } from './comment_text_field'

type Props = {
  postKey: string
  /** Counts those who take part in an activity. */
  onTapAttendees?: () => void
  attendeeFeed?: { attendList: string[] }
}

/**
 * Reactions and comments on what stands above it, such as a news item, by the post that carries it.
 * It is the last piece of a `PageBody`; the field for a comment stands at the bottom of the page.
 */
export const PostSection = observer(function PostSection({ postKey, ...attendees }: Props) {
  const styles = useStyles()
  const c = useController(FeedDetailController, postKey)
  if (c.isMissing) return null
  return (
    <View style={styles.section}>
      <View style={styles.reactions}>
        <CommentIconsRow showComment postKey={postKey} {...attendees} />
      </View>
      <CommentListView postKey={postKey} />
      {!session().isGuest && (
        <PageBottom>
          <CommentTextField postKey={postKey} />
        </PageBottom>
      )}
    </View>
  )
})

const useStyles = themed((colors) => ({
  // The list of comments brings the margins of a page along.
  section: { gap: Sizes.size16, marginHorizontal: -Sizes.paddingHorizontalPage },
  reactions: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingBottom: Sizes.size8,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
}))
