/*
 * Draws a card for a photo or a video, with its title, its description and a menu, and the
 * placeholders shown while such cards load. The picture and the texts form one tappable area, and
 * the menu lies over the card outside that area, so that a tap on it does not open the item. The
 * aspect ratio sets both the height of the picture and the place of the menu.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Bars, Block, Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { thumbnailOf } from '@/utils/video_address'
import type { GalleryModel } from '../models/gallery_model'

type Props = {
  galeri: GalleryModel
  /**
   * Chooses the ratio, the source and the fit of the picture together. A video shows the thumbnail
   * found for its address, cropped to fill; a photo is shown whole.
   */
  isVideo: boolean
  onTap: () => void
  /** What may be done about it. */
  menu: ReactNode
}

/** A photo, or the picture of a video, and what it shows. */
export function GalleryItem({ galeri: { judul, description, url }, isVideo, onTap, menu }: Props) {
  const styles = useStyles()
  // As most photos and videos are, so that they fill it.
  const aspectRatio = isVideo ? 16 / 9 : 4 / 3
  // The menu has to start below the picture, whose height follows from the width. A percentage
  // margin is measured against the width too, so 100 / ratio gives the same height: 75% for a
  // photo at 4:3 and 56.25% for a video at 16:9. The `top` of the style is added to that and
  // matches the padding above the texts.
  return (
    <View style={styles.card}>
      <CustomOnTap onTap={onTap}>
        <View style={[styles.picture, { aspectRatio }]}>
          <CustomImageNetwork imageUrl={isVideo ? (thumbnailOf(url) ?? '') : url} fit={isVideo ? 'cover' : 'contain'} />
          {isVideo && (
            <View style={styles.middle}>
              <View style={styles.play}>
                <Icon name="play" size={Sizes.size36} color="primary" />
              </View>
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <AppText variant="headlineMedium">{judul}</AppText>
          <AppText color="inverseSurface">{description}</AppText>
        </View>
      </CustomOnTap>
      <View style={[styles.menu, { marginTop: `${100 / aspectRatio}%` }]}>
        <About value={judul}>{menu}</About>
      </View>
    </View>
  )
}

/**
 * Three placeholders, each a block for the picture and two bars for the title and the description.
 */
export const GalleryItemLoader = () => (
  <Skeleton count={3}>
    <Block style={{ height: Sizes.size265, marginBottom: Sizes.size12 }} />
    <Bars widths={[Sizes.size160, '90%']} />
  </Skeleton>
)

const useStyles = themed((colors) => ({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  picture: { backgroundColor: colors.surfaceTint },
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  // Stands out from whatever the video begins with.
  play: { padding: Sizes.size12, borderRadius: Sizes.size36, backgroundColor: colors.background },
  // Leaves room for the menu beside it, which is tapped by itself.
  texts: { gap: Sizes.size4, padding: Sizes.size16, paddingRight: Sizes.size60 },
  menu: { position: 'absolute', top: Sizes.size16, right: Sizes.size16 },
}))
