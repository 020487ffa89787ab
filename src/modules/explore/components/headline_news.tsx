/*
 * Shows the headlines as a carousel with dots beneath it, where a tap hands the news item to the
 * explore controller. Each slide is a picture with a band of title and age over its lower part.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Carousel } from '@/components/widgets/carousel'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { PageDots } from '@/components/widgets/page_dots'
import type { BeritaModel } from '@/modules/berita/models/berita_model'
import { gradient } from '@/platform/gradient'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { useAgo } from '@/utils/minute'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { explore } from '../controllers/explore_controller'

export function HeadlineNews({ headlines }: { headlines: BeritaModel[] }) {
  const styles = useStyles()
  // Stands after useStyles, since hooks must run in the same order on every render. Without
  // headlines nothing is drawn, not even the dots.
  if (!headlines.length) return null
  return (
    <Carousel
      items={headlines}
      share={0.8}
      every={7000}
      dots={(index) => (
        <View style={styles.dots}>
          <PageDots count={headlines.length} index={index} />
        </View>
      )}
    >
      {(berita) => <Headline berita={berita} />}
    </Carousel>
  )
}

/**
 * A component for each slide, so that each can call useAgo for its own date. An item whose first
 * category is 'Iklan' gets no band, and its title remains only as the aria-label. An item without
 * categories does get the band.
 */
function Headline({ berita }: { berita: BeritaModel }) {
  const styles = useStyles()
  const { title, thumbnail, tanggal_utc, categories } = berita
  const ago = useAgo(DateTimeUtils.getChatTimeText, tanggal_utc)
  return (
    <CustomOnTap aria-label={title} onTap={() => explore().openHeadline(berita)} style={styles.slide}>
      <CustomImageNetwork imageUrl={thumbnail} />
      {categories[0]?.name !== 'Iklan' && (
        <View style={styles.band}>
          <AppText variant="headlineMedium" color="white" numberOfLines={2}>
            {title}
          </AppText>
          <AppText color="white" numberOfLines={1}>
            {ago}
          </AppText>
        </View>
      )}
    </CustomOnTap>
  )
}

/**
 * The gradient appends two hex digits of opacity to colors.night, which must therefore be a
 * six-digit hex colour: 00 is clear, CC is 80% and E6 about 90%. The larger paddingTop gives the
 * fade room above the title.
 */
const useStyles = themed((colors) => ({
  slide: {
    height: Sizes.size180,
    marginHorizontal: Sizes.size6,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  band: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    gap: Sizes.size4,
    padding: Sizes.size12,
    paddingTop: Sizes.size40,
    ...gradient(`linear-gradient(${colors.night}00, ${colors.night}CC 50%, ${colors.night}E6)`),
  },
  dots: { paddingTop: Sizes.size12 },
}))
