import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type DimensionValue, type LayoutChangeEvent, type LayoutRectangle, View } from 'react-native'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { LoadedPicture } from '@/components/widgets/loaded_picture'
import { PageDots } from '@/components/widgets/page_dots'
import { PicturePager } from '@/components/widgets/picture_pager'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { pictureSizes } from '../controllers/picture_sizes'

/** A photo of a phone held upright has the whole width; what is taller still gets narrower. */
const TALLEST = 3 / 4

/** The pictures of a post; a tap shows them on the whole screen. */
export const TweetImage = observer(function TweetImage({ images }: { images: string[] }) {
  const styles = useStyles()
  const [index, setIndex] = useState(0)
  const [place, setPlace] = useState<LayoutRectangle>()
  // Below another page it has no size, and would begin anew with the first picture.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => layout.width > 0 && setPlace(layout)
  const [first] = images
  if (!first) return null
  const open = () => Nav.to('/image-view-tweet', { images, index })
  if (images.length === 1) {
    return (
      <CustomOnTap aria-label="Lihat gambar" onTap={open}>
        <Photo address={first} />
      </CustomOnTap>
    )
  }
  const aspectRatio = Math.max(TALLEST, pictureSizes().proportionsOf(first))
  return (
    <CustomOnTap aria-label={`Lihat ${images.length} gambar`} onTap={open} style={styles.pages}>
      <View onLayout={measure} style={{ aspectRatio }}>
        {place && (
          <PicturePager
            count={images.length}
            width={place.width}
            height={place.height}
            index={index}
            onIndex={setIndex}
          >
            {(page) => (
              <View style={styles.page}>
                <Photo address={images[page]} height={place.height} />
              </View>
            )}
          </PicturePager>
        )}
      </View>
      <PageDots count={images.length} index={index} color="primary" />
    </CustomOnTap>
  )
})

/** A picture in its own proportions, as large as the place of several or the card allows. */
const Photo = observer(function Photo({ address = '', height }: { address?: string; height?: number }) {
  const styles = useStyles()
  const { proportionsOf, learn } = pictureSizes()
  const aspectRatio = proportionsOf(address)
  const width: DimensionValue = height ? height * aspectRatio : `${Math.min(1, aspectRatio / TALLEST) * 100}%`
  return (
    <View style={[styles.photo, { width, aspectRatio }]}>
      <LoadedPicture
        address={address}
        onLoad={(size) => learn(address, size)}
        fallback={<AssetPicture assetPath={DirectoryAsset.defaultImageLanscape} />}
      />
    </View>
  )
})

const useStyles = themed((colors) => ({
  pages: { gap: Sizes.size8 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  photo: {
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: Sizes.radiusMedium,
    backgroundColor: colors.surfaceTint,
  },
}))
