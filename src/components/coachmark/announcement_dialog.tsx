/*
 * Shows announcements as a carousel of pictures in a closable pop-up, with white page dots. Each
 * `nama` becomes the spoken name of its picture, and each `gambar` the address it is loaded from.
 * The navigation object is provided here by hand, so that what is drawn inside can find it without
 * a page around it. The number of dots comes from the same array as the cards, so the two agree.
 */
import { NavigationContainerRefContext } from '@react-navigation/native'
import { View } from 'react-native'
import { PopUp } from '@/components/dialogs/pop_up'
import { Carousel } from '@/components/widgets/carousel'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { PageDots } from '@/components/widgets/page_dots'
import type { CoachMarkModel } from '@/models/coach_mark_model'
import { navigation } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { announcements: Pick<CoachMarkModel, 'nama' | 'gambar'>[]; onClose: () => void }

export function AnnouncementDialog({ announcements, onClose }: Props) {
  const styles = useStyles()
  return (
    // The carousel rests while its page is covered; this one is above all pages.
    <NavigationContainerRefContext value={navigation}>
      <PopUp onClose={onClose} style={styles.place}>
        {/* Names the dialog, which shows only pictures. */}
        <View role="heading" aria-label="Pengumuman" />
        <Carousel
          items={announcements}
          share={0.8}
          every={7000}
          dots={(index) => (
            <View style={styles.dots}>
              <PageDots count={announcements.length} index={index} color="white" />
            </View>
          )}
        >
          {({ nama, gambar }) => (
            <View role="img" aria-label={nama} style={styles.card}>
              <CustomImageNetwork imageUrl={gambar} />
            </View>
          )}
        </Carousel>
      </PopUp>
    </NavigationContainerRefContext>
  )
}

/**
 * The height of a card follows from its width: one 320 wide becomes 240 high. `overflow` cuts the
 * picture to the round corners.
 */
const useStyles = themed(() => ({
  place: { width: '100%' },
  card: { aspectRatio: 4 / 3, marginHorizontal: Sizes.size8, borderRadius: 15, overflow: 'hidden' },
  dots: { paddingTop: Sizes.size12 },
}))
