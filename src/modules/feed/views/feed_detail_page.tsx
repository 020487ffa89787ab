/*
 * Shows one post with its comments and the field for writing another. FeedDetailController
 * supplies the post, from a list if one has brought it and otherwise once detail has loaded, and
 * the comment components find their data by the same postKey. The page closes itself when its post
 * is deleted or the author blocked.
 */
import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { type ScrollView, View } from 'react-native'
import { Page } from '@/components/frame/page'
import { ScrolledContent } from '@/components/frame/scrolled_content'
import { RemoteView } from '@/components/loading/remote_view'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { CommentListView } from '@/posts/components/comment_list_view'
import { CommentTextField } from '@/posts/components/comment_text_field'
import { Tweet } from '@/posts/components/tweet'
import { UnavailableTweet } from '@/posts/components/unavailable_tweet'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { arg: string; focusComment?: boolean }

export default observer(function FeedPostDetail({ arg: postKey, focusComment }: Props) {
  const styles = useStyles()
  const c = useController(FeedDetailController, postKey)
  const { detail, post } = c
  const scroll = useRef<ScrollView>(null)
  // Comments and their field appear while the post may still arrive, not just once it is here. A
  // post known from a list keeps them open even if loading its detail fails.
  const isOpen = post || !(c.isMissing || detail.error)
  // What its reader has just deleted, or whose author is blocked now.
  const isLeft = useIsFocused() && !!detail.value && (detail.value.isDeleted || posts().isBlocked(detail.value))
  // Going back waits for focus, since it would otherwise close whatever page lies above this one;
  // once that page is gone, isLeft turns true and this runs. The hook must stay first in that
  // condition, as behind && it would be skipped in some renders.
  useEffect(() => {
    if (isLeft) Nav.back()
  }, [isLeft])
  return (
    <Page title="Posting">
      <ScrollArea ref={scroll} refresh={<Refresh onRefresh={c.refresh} />}>
        <ScrolledContent scroll={scroll}>
          <View style={styles.post}>
            {post && <Tweet model={post} isDetail showCategory onComment={c.commentOnPost} />}
            {!post && <RemoteView data={detail}>{() => <UnavailableTweet />}</RemoteView>}
          </View>
          {isOpen && <CommentListView postKey={postKey} />}
        </ScrolledContent>
      </ScrollArea>
      {isOpen && <CommentTextField postKey={postKey} autofocus={focusComment} />}
    </Page>
  )
})

const useStyles = themed(() => ({ post: { padding: Sizes.paddingHorizontalPage } }))
