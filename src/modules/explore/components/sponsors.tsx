/*
 * Shows the sponsors as slides of a carousel with dots laid over it. A sponsor with a link can be
 * tapped and carries the label "Masuk"; the tap goes to the explore controller, which decides
 * between a page of the app and a web page.
 */
import { View } from 'react-native'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { AppText } from '@/components/label/app_text'
import { Carousel } from '@/components/widgets/carousel'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { PageDots } from '@/components/widgets/page_dots'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { explore } from '../controllers/explore_controller'
import type { SponsorItemModel } from '../models/sponsor_item_model'

export function Sponsors({ sponsors }: { sponsors: SponsorItemModel[] }) {
  const styles = useStyles()
  // An empty list takes no room at all, where the other lists of the explore page may show an
  // empty state. The styles hook stays above this return, because React needs the same hooks in
  // the same order at each render.
  if (!sponsors.length) return null
  return (
    <Carousel
      items={sponsors}
      dots={(index) => (
        <View style={styles.dots}>
          <PageDots count={sponsors.length} index={index} color="white" />
        </View>
      )}
    >
      {(sponsor) => <Sponsor sponsor={sponsor} />}
    </Carousel>
  )
}

/**
 * The link decides three things together: the spoken label, the tap handler and the visible
 * button. An empty link leaves the picture with the bare name as its label and no handler, so
 * openSponsor is not called with an empty address.
 */
function Sponsor({ sponsor }: { sponsor: SponsorItemModel }) {
  const styles = useStyles()
  const { gambar, nama, link } = sponsor
  return (
    <CustomOnTap
      aria-label={link ? `Masuk ${nama}` : nama}
      onTap={link ? () => explore().openSponsor(sponsor) : undefined}
      style={styles.slide}
    >
      <CustomImageNetwork imageUrl={gambar} />
      {link && (
        <SowcaseWidgetFunc targetKey="explore/eksklusif" style={styles.enter}>
          <AppText style={styles.label}>Masuk</AppText>
        </SowcaseWidgetFunc>
      )}
    </CustomOnTap>
  )
}

/**
 * The height, side margin and radius of a slide equal those of the sponsor skeleton in the explore
 * page; change both together, or the content jumps when the sponsors arrive. The A6 added to black
 * is an alpha of 166 out of 255, about 65%, and needs a colour written as six hex digits.
 */
const useStyles = themed((colors) => ({
  slide: {
    height: Sizes.size170,
    marginHorizontal: Sizes.paddingHorizontalPage,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  enter: { position: 'absolute', right: Sizes.size12, bottom: Sizes.size12 },
  label: {
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size12,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundColor: `${colors.black}A6`,
    color: colors.white,
    fontWeight: '600',
  },
  dots: {
    position: 'absolute',
    bottom: Sizes.size14,
    alignSelf: 'center',
    padding: Sizes.size5,
    borderRadius: 30,
    backgroundColor: `${colors.black}A6`,
    pointerEvents: 'none',
  },
}))
