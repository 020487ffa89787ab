import { useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Icon } from '@/components/media/icon'
import { useScreenSize } from '@/platform/screen'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomImageNetwork, type ImageType } from './custom_image_network'
import { CustomOnTap } from './custom_on_tap'
import { PageDots } from './page_dots'
import { PicturePager } from './picture_pager'
import { ZoomView } from './zoom_view'

type Props = { images: (string | undefined)[]; index?: number; imageType?: ImageType }

/** A page of pictures on the whole screen, to swipe through and to look at closely. */
export function ImageViewer({ images, index: first = 0, imageType }: Props) {
  const styles = useStyles()
  const { width, height } = useScreenSize()
  const { top, bottom } = useSafeAreaInsets()
  const [index, setIndex] = useState(first)
  const [isZoomed, setIsZoomed] = useState(false)
  const pager = { count: images.length, width, height, index, onIndex: setIndex, isStill: isZoomed }
  return (
    <View style={styles.page}>
      <ZoomView width={width} height={height} onZoomed={setIsZoomed}>
        <PicturePager {...pager}>
          {(page) =>
            typeof images[page] === 'string' && (
              <CustomImageNetwork imageUrl={images[page]} imageType={imageType} fit="contain" />
            )
          }
        </PicturePager>
      </ZoomView>
      <CustomOnTap aria-label="Kembali" onTap={Nav.back} style={[styles.back, { top: top + Sizes.size5 }]}>
        <Icon name="back" color="white" />
      </CustomOnTap>
      <View style={[styles.dots, { bottom: bottom + Sizes.size20 }]}>
        <PageDots count={images.length} index={index} color="white" />
      </View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.black },
  back: {
    position: 'absolute',
    left: Sizes.size5,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: `${colors.black}CC`,
  },
  dots: { position: 'absolute', left: 0, right: 0 },
}))
