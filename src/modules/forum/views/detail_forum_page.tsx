/*
 * Shows one forum thread with its heading, its HTML body and the posts that belong to it. The
 * controller's Remote feeds both the page title and the content, while the text size is local
 * state that goes from the control in the bar down to the HTML view. The section of posts stands
 * outside the remote view, so it depends on a cloud user and not on the thread having loaded.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { ResizeOption } from '@/components/widgets/resize_option'
import { cloud } from '@/platform/cloud/cloud'
import { PostSection } from '@/posts/components/post_section'
import { ThreadHeading } from '@/posts/components/thread_heading'
import { TrailingOptionTitled } from '@/posts/components/trailing_option_titled'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DetailForumController } from '../controllers/detail_forum_controller'

export default observer(function DetailForumPage({ arg: key }: { arg: string }) {
  const styles = useStyles()
  const c = useController(DetailForumController, key)
  const [fontSize, setFontSize] = useState(FontSize.size14)
  // Read here as well as in the RemoteView because the title needs it: 'Forum' until the thread is
  // there, then for example 'Forum Kategori Olahraga'.
  const { value: thread } = c.thread
  const actions = (
    <View style={styles.actions}>
      <ResizeOption currentSize={fontSize} onChanged={setFontSize} />
      <TrailingOptionTitled postKey={key} onEdit={c.edit} onDelete={c.delete} />
    </View>
  )
  return (
    <Page title={thread ? `Forum Kategori ${thread.categorynameName ?? 'Forum'}` : 'Forum'} action={actions}>
      <PageBody>
        <RemoteView data={c.thread}>{(thread) => <Thread thread={thread} fontSize={fontSize} />}</RemoteView>
        {cloud.user && <PostSection postKey={key} />}
      </PageBody>
    </Page>
  )
})

const Thread = observer(function Thread({ thread, fontSize }: { thread: FeedModel; fontSize: number }) {
  // The forum's own HTML is preferred; the plain description stands in when a thread has none, and
  // an absent description becomes empty text.
  const { descriptionForum, description = '' } = thread
  return (
    <>
      <ThreadHeading thread={thread} />
      <HtmlView html={descriptionForum ?? description} fontSize={fontSize} />
    </>
  )
})

const useStyles = themed(() => ({
  actions: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
}))
