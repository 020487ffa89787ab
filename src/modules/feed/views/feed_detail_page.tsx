import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Page } from '@/components/page'
import { RemoteView } from '@/components/remote_view'
import { Tweet } from '@/components/tweet/tweet'
import { ScrollArea } from '@/platform/scroll_area'
import { Nav } from '@/utils/navigation'
import { useController } from '@/utils/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CommentListView } from '../components/comment_list_view'
import { CommentTextField } from '../components/comment_text_field'
import { FeedDetailController } from '../controllers/feed_detail_controller'

type Props = { arg: string; focusComment?: boolean }

/** A post with its comments. */
export default observer(function FeedPostDetail({ arg: postKey, focusComment }: Props) {
  const styles = useStyles()
  const c = useController(FeedDetailController, postKey)
  const isMissing = !c.post && !!c.detail.error
  const isLeft = useIsFocused() && c.post?.isDeleted
  useEffect(() => {
    if (isLeft) Nav.back()
  }, [isLeft])
  return (
    <Page title="Posting">
      <ScrollArea>
        <View style={styles.post}>
          {c.post ? (
            <Tweet model={c.post} isDetail showCategory onComment={c.commentOnPost} />
          ) : (
            <RemoteView data={c.detail}>{() => null}</RemoteView>
          )}
        </View>
        {!isMissing && <CommentListView postKey={postKey} />}
      </ScrollArea>
      {!isMissing && <CommentTextField postKey={postKey} autofocus={focusComment} />}
    </Page>
  )
})

const useStyles = themed(() => ({ post: { padding: Sizes.paddingHorizontalPage } }))
