/*
 * Shows the photos of an event from edge to edge. Without photos there is an image without an
 * address, a single photo stands still, and several run in a carousel with dots. Tapping a photo
 * opens the viewer with the whole list at that position.
 */
import { View } from 'react-native'
import { Carousel } from '@/components/widgets/carousel'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { PageDots } from '@/components/widgets/page_dots'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The photos of an event, across the whole screen. */
export function FotoKegiatan({ photos }: { photos: string[] }) {
  const styles = useStyles()
  // Takes an index and not an address, because the viewer needs the position in the list. The
  // spoken label counts from 1.
  const photo = (index: number) => (
    <CustomOnTap
      aria-label={`Lihat gambar ${index + 1}`}
      onTap={() => Nav.to('/image-view-tweet', { images: photos, index })}
      style={styles.photo}
    >
      <CustomImageNetwork imageUrl={photos[index]} />
    </CustomOnTap>
  )
  if (photos.length === 1) return <View style={styles.photos}>{photo(0)}</View>
  if (!photos.length)
    return (
      <View style={[styles.photos, styles.photo]}>
        <CustomImageNetwork />
      </View>
    )
  return (
    <View style={styles.photos}>
      <Carousel
        items={[...photos.keys()]}
        every={7000}
        dots={(index) => (
          <View style={styles.dots}>
            <PageDots count={photos.length} index={index} />
          </View>
        )}
      >
        {photo}
      </Carousel>
    </View>
  )
}

/**
 * The negative margins cancel the padding of the page, so they fit only inside a page padded by
 * paddingHorizontalPage.
 */
const useStyles = themed(() => ({
  photos: { marginHorizontal: -Sizes.paddingHorizontalPage, marginTop: -Sizes.paddingHorizontalPage },
  photo: { height: Sizes.size260 },
  dots: { paddingTop: Sizes.size10 },
}))
