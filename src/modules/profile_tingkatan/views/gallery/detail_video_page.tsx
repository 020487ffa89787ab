/*
 * Shows what it was handed and makes no request of its own, so the caller must pass the complete
 * gallery entry, not just its id.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { VideoView } from '@/components/media/video_view'
import { Sizes } from '@/utils/sizes'
import type { GalleryModel } from '../../models/gallery_model'

/** Plays a video of an organisation's gallery. */
export default function DetailVideoPage({ arg }: { arg: GalleryModel }) {
  const { url, event_judul, judul, description } = arg
  // The negative margin cancels the page's side padding so that the video reaches the edges. The
  // more specific marginBottom keeps it from pulling up the label below.
  return (
    <Page title="Video">
      <PageBody>
        <View style={{ margin: -Sizes.paddingHorizontalPage, marginBottom: 0 }}>
          <VideoView isStarted address={url} />
        </View>
        <CustomLabel text={event_judul} />
        <View>
          <AppText role="heading" variant="headlineLarge">
            {judul}
          </AppText>
          <AppText>{description}</AppText>
        </View>
      </PageBody>
    </Page>
  )
}
