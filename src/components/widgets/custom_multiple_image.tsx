/*
 * Shows pictures as pages, with the position given either as a number on the picture or as dots
 * below it. The index is the one shared state: PicturePager gets it together with its setter, and
 * the number or the dots are drawn from it.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomImageNetwork } from './custom_image_network'
import { CustomOnTap } from './custom_on_tap'
import { PageDots } from './page_dots'
import { PicturePager } from './picture_pager'

type Props = {
  images: string[]
  width: number
  height: number
  /** Dots below in place of a number on the picture. */
  isDotIndicator?: boolean
}

/** The pictures of a post or an activity; a tap shows them on the whole screen. */
export function CustomMultipleImage({ images, width, height, isDotIndicator = false }: Props) {
  const styles = useStyles()
  // Counts from 0 but is shown from 1: index 2 of five pictures reads "3/5".
  const [index, setIndex] = useState(0)
  const frame = [{ width }, !isDotIndicator && styles.corners]
  // An empty list still takes up the same width and height, but has no pager, no tap and no
  // position.
  if (images.length === 0) {
    return (
      <View style={frame}>
        <CustomImageNetwork imageUrl="" imageType="Kegiatan" width={width} height={height} />
      </View>
    )
  }
  // A tap passes on the whole list with the page it was made on, so the viewer can start at that
  // picture. A single picture gets no number, since "1/1" would say nothing.
  return (
    <View style={styles.column}>
      <View style={frame}>
        <PicturePager count={images.length} width={width} height={height} index={index} onIndex={setIndex}>
          {(page) => (
            <CustomOnTap
              aria-label={`Lihat gambar ${page + 1}`}
              onTap={() => Nav.to('/image-view-tweet', { images, index: page })}
            >
              <CustomImageNetwork imageUrl={images[page]} width={width} height={height} />
            </CustomOnTap>
          )}
        </PicturePager>
        {images.length > 1 && !isDotIndicator && (
          <AppText variant="labelSmall" style={styles.number}>{`${index + 1}/${images.length}`}</AppText>
        )}
      </View>
      {isDotIndicator && <PageDots count={images.length} index={index} />}
    </View>
  )
}

/**
 * The appended 59 is an opacity of 89 out of 255, about 35 %, and needs colors.black as #RRGGBB.
 */
const useStyles = themed((colors) => ({
  column: { gap: Sizes.size10 },
  corners: { borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  number: {
    position: 'absolute',
    top: 8,
    right: 8,
    minWidth: 38,
    padding: Sizes.size4,
    borderRadius: 18,
    textAlign: 'center',
    fontWeight: '500',
    color: colors.pureWhite,
    backgroundColor: `${colors.black}59`,
  },
}))
