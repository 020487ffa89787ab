import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { ResizeOption } from '@/components/widgets/resize_option'
import { cloud } from '@/platform/cloud/cloud'
import { useScreenSize } from '@/platform/screen'
import { PostSection } from '@/posts/components/post_section'
import { TrailingOptionTitled } from '@/posts/components/trailing_option_titled'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { getPostTime2 } from '@/utils/date_helper'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DetailForumController } from '../controllers/detail_forum_controller'

/** A thread with its comments. */
export default observer(function DetailForumPage({ arg: key }: { arg: string }) {
  const styles = useStyles()
  const c = useController(DetailForumController, key)
  const [fontSize, setFontSize] = useState(FontSize.size14)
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
  const styles = useStyles()
  const width = useScreenSize().width - 2 * Sizes.paddingHorizontalPage
  const { imagePath, title, user, createdAt, descriptionForum, description = '' } = thread
  return (
    <>
      <CustomMultipleImage isDotIndicator images={imagePath} width={width} height={width * 0.6} />
      <View style={styles.heading}>
        <AppText role="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText color="inverseSurface">
          {`Dibuat oleh ${user?.displayName || '-'} • ${getPostTime2(createdAt)}`}
        </AppText>
      </View>
      <HtmlView html={descriptionForum ?? description} fontSize={fontSize} />
    </>
  )
})

const useStyles = themed(() => ({
  actions: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  heading: { gap: Sizes.size4 },
  title: { fontSize: FontSize.size20, fontWeight: '700' },
}))
