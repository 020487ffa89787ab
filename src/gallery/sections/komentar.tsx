import { View } from 'react-native'
import { CommentIconsRow } from '@/modules/feed/components/comment_icons_row'
import { CommentListView } from '@/modules/feed/components/comment_list_view'
import { CommentTextField } from '@/modules/feed/components/comment_text_field'
import { ScrollArea } from '@/platform/scroll_area'
import { MessageUtils } from '@/utils/message_utils'
import { themed } from '@/utils/theme'

export const isWhole = true

/** How the page of an activity, a news item or a poll shows the comments on its post. */
export default { 'CommentIconsRow, CommentListView, CommentTextField': Komentar }

function Komentar() {
  const styles = useStyles()
  const tell = () => MessageUtils.general('Daftar orang')
  return (
    <View style={styles.page}>
      <ScrollArea>
        <CommentIconsRow postKey="post1" showComment onTapAttendees={tell} onTapVoters={tell} />
        <CommentListView postKey="post1" />
      </ScrollArea>
      <CommentTextField postKey="post1" />
    </View>
  )
}

const useStyles = themed(() => ({ page: { flex: 1 } }))
