/*
 * Shows nothing, one picture or a pager, depending on how many addresses it gets. A single picture
 * sits directly in the frame; several go through Pages, which keeps the dots below the frame,
 * outside its clipping. Either way a tap passes the whole list to the viewer.
 */
import { memo, useState } from 'react'
import { type LayoutRectangle, View, type ViewStyle } from 'react-native'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { LoadedPicture } from '@/components/widgets/loaded_picture'
import { PageDots } from '@/components/widgets/page_dots'
import { PicturePager } from '@/components/widgets/picture_pager'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useScreenSize } from '@/platform/screen'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The pictures of a post; a tap shows them on the whole screen. */
export const TweetImage = memo(function TweetImage({ images }: { images: string[] }) {
  const styles = useStyles()
  // Caps the 4:3 frame on low screens: a height of 800 allows 224 less Sizes.size28.
  const frame = { ...styles.frame, maxHeight: useScreenSize().height * 0.28 - Sizes.size28 }
  const open = () => Nav.to('/image-view-tweet', images)
  // Stays below the hooks, which have to run in the same order on every render, even when the list
  // becomes empty.
  if (!images.length) return null
  if (images.length > 1) {
    return (
      <CustomOnTap aria-label={`Lihat ${images.length} gambar`} onTap={open} style={styles.pages}>
        <Pages images={images} frame={frame} />
      </CustomOnTap>
    )
  }
  return (
    <CustomOnTap aria-label="Lihat gambar" onTap={open} style={frame}>
      <Photo address={images[0]} />
    </CustomOnTap>
  )
})

function Pages({ images, frame }: { images: string[]; frame: ViewStyle }) {
  const [index, setIndex] = useState(0)
  // Unset until the first layout, because the pager needs its size in numbers. The frame already
  // takes its full space by then, so nothing below jumps when the pager appears.
  const [size, setSize] = useState<LayoutRectangle>()
  return (
    <>
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={frame}>
        {size && (
          <PicturePager count={images.length} width={size.width} height={size.height} index={index} onIndex={setIndex}>
            {(page) => <Photo address={images[page]} />}
          </PicturePager>
        )}
      </View>
      <PageDots count={images.length} index={index} color="primary" />
    </>
  )
}

const Photo = ({ address }: { address?: string }) => (
  <LoadedPicture
    address={address}
    fit="contain"
    fallback={<AssetPicture assetPath={DirectoryAsset.defaultImageLanscape} />}
  />
)

const useStyles = themed((colors) => ({
  pages: { gap: Sizes.size8 },
  frame: {
    width: '100%',
    aspectRatio: 4 / 3,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: colors.surfaceTint,
  },
}))
