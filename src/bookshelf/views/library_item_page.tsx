/*
 * Shows one library record, which the controller finds by collection name and key. `RemoteView`
 * hands the loaded record to a head, the HTML details and, if there is an attachment, a button
 * that leads to the PDF preview. The collection's category switches the page between two forms: a
 * cover with a control for the text size, or a video without one. The posts stand outside
 * `RemoteView`, so they depend on the signed-in user and the key, not on the record.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryItemController } from '@/bookshelf/controllers/library_controller'
import type { LibraryModel } from '@/bookshelf/models/library_model'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { VideoView } from '@/components/media/video_view'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { ResizeOption } from '@/components/widgets/resize_option'
import { cloud } from '@/platform/cloud/cloud'
import { PostSection } from '@/posts/components/post_section'
import { isPost } from '@/posts/models/carried_model'
import { useController } from '@/state/registry'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { arg: string; collection: CollectionName }

/** A book or a video, and what people say about it. */
export default observer(function LibraryItemPage({ arg: key, collection: name }: Props) {
  const { item } = useController(LibraryItemController, name, key)
  // Held by the page alone: the control in the bar sets it, `HtmlView` reads it, and each opening
  // starts again at `size14`.
  const [fontSize, setFontSize] = useState(FontSize.size14)
  const { detailTitle, category } = collectionOf(name)
  // Both heads take the same `item` prop, so the page can choose the component once and draw it
  // without asking again.
  const Head = category ? Cover : Video
  return (
    <Page title={detailTitle} action={category && <ResizeOption currentSize={fontSize} onChanged={setFontSize} />}>
      <PageBody>
        <RemoteView data={item}>
          {(item) => (
            <>
              <Head item={item} />
              <HtmlView html={item.details} fontSize={fontSize} />
              {item.attachment && <CustomButtonPrimary label="Baca" onPressed={() => read(item.attachment)} />}
            </>
          )}
        </RemoteView>
        {cloud.user && isPost(key) && <PostSection postKey={key} />}
      </PageBody>
    </Page>
  )
})

/**
 * The button that calls this is drawn only for a record with an attachment; the default covers the
 * type, where the path may be undefined. The preview's title is derived from the path, not from
 * the record's title.
 */
const read = (path = '') => Nav.to('/preview-pdf-url-page', { path, title: nameOf(path) })

/**
 * The frame has a fixed size and clips the picture to its rounded corners. Its own background
 * fills whatever the picture leaves free.
 */
function Cover({ item: { thumbnail, title, created_at } }: { item: LibraryModel }) {
  const styles = useStyles()
  return (
    <View style={styles.head}>
      <View style={styles.cover}>
        <CustomImageNetwork imageUrl={thumbnail} />
      </View>
      <AppText role="heading" variant="headlineLarge" style={styles.centred}>
        {title}
      </AppText>
      <AppText color="inverseSurface">{created_at}</AppText>
    </View>
  )
}

/**
 * Returns a fragment, so that the video and the texts are laid out directly by the page body,
 * whose padding the video's negative margin has to cancel.
 */
function Video({ item: { url_video, title, created_at } }: { item: LibraryModel }) {
  const styles = useStyles()
  return (
    <>
      <View style={styles.video}>
        <VideoView isStarted address={url_video} />
      </View>
      <View>
        <AppText role="heading" variant="headlineLarge">
          {title}
        </AppText>
        <AppText color="inverseSurface">{created_at}</AppText>
      </View>
    </>
  )
}

/**
 * `margin` pulls the video outwards on all four sides, and the more specific `marginBottom: 0`
 * takes that back below. With a padding of 16, left, right and top would be -16 and the bottom 0;
 * without the override the title would slide up over the video.
 */
const useStyles = themed((colors) => ({
  head: { alignItems: 'center', gap: Sizes.size8 },
  cover: {
    width: Sizes.size160,
    height: Sizes.size220,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  centred: { textAlign: 'center' },
  // From edge to edge, right below the bar.
  video: { margin: -Sizes.paddingHorizontalPage, marginBottom: 0 },
}))
