/*
 * Draws the comments of one post under a heading and brings a comment that was just sent into
 * view. The controller kept for `postKey` holds the list, the opened replies and `sent`; the rows
 * call back into it for replying, editing and unfolding. When `sent` is set, an effect picks one
 * of two refs, reveals it and clears `sent` again.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { useReveal } from '@/components/frame/scrolled_content'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FeedDetailController } from '../controllers/feed_detail_controller'
import type { FeedModel } from '../models/feed_model'
import { TweetReply } from './tweet_reply'

/** The comments on a post, at the end of a `ScrollArea`. */
export const CommentListView = observer(function CommentListView({ postKey }: { postKey: string }) {
  const styles = useStyles()
  const c = useController(FeedDetailController, postKey)
  // Read while rendering, so the observer draws again and the effect runs as soon as a comment is
  // sent.
  const { sent } = c
  const top = useRef<View>(null)
  const reply = useRef<View>(null)
  const reveal = useReveal()
  useEffect(() => {
    if (!sent) return
    // A comment stands first, where the list may draw nothing yet.
    reveal(sent.parentkey?.key === postKey ? top.current : reply.current)
    // Cleared after the ref was read, since `refOf` below matches on `sent`. The effect then runs
    // once more, finds nothing and stops, so the page does not jump back later.
    c.sent = undefined
  }, [c, sent, postKey, reveal])
  return (
    <View ref={top}>
      <AppText role="heading" variant="headlineLarge" style={styles.heading}>
        Komentar
      </AppText>
      <CustomPermissionWidget accessName="view-feed-list-comment">
        <PagedListView
          list={c.comments}
          row={(comment) => <Comment c={c} comment={comment} sentReply={reply} />}
          empty="Tidak ada komentar"
        />
      </CustomPermissionWidget>
    </View>
  )
})

/**
 * All rows share the one `sentReply` ref; `refOf` hands it out just for the post whose key equals
 * that of `sent`.
 */
type Props = { c: FeedDetailController; comment: FeedModel; sentReply: Ref<View> }

const Comment = observer(function Comment({ c, comment, sentReply }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.comment}>
      <TweetReply
        model={comment}
        showReplies={c.openedReplies.includes(comment.key)}
        onToggleReplies={() => c.toggleReplies(comment.key)}
        onComment={(post) => c.reply(comment, post)}
        onEdit={c.edit}
        refOf={({ key }) => (key === c.sent?.key ? sentReply : undefined)}
      />
    </View>
  )
})

const useStyles = themed((colors) => ({
  heading: { paddingHorizontal: Sizes.paddingHorizontalPage },
  comment: { paddingTop: Sizes.size16, borderTopWidth: 1, borderColor: colors.outline },
}))
