/*
 * Shows the badges of the chosen part, each as a card that unfolds into its requirements.
 * RequirementsView handles the choice and the loading, Badge draws a card, and ItemSku draws a
 * single requirement. All of them work on the one `c.skk`, so a tick made in a row belongs to the
 * same state from which the bar at the bottom gets its deeds.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { FoldedCard } from '@/components/frame/folded_card'
import { PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SkuSkkControlller } from '../controllers/sku_skk_controlller'
import { skkDeeds } from '../controllers/sku_skk_deeds'
import type { ItemSkkModel } from '../models/sku_model'
import { ItemSku } from './item_sku'
import { RequirementsView } from './requirements_view'

type Props = { c: SkuSkkControlller }
const EMPTY = 'Tidak ada data tersedia'

/** The badges for special skills. */
export const ItemSkk = observer(function ItemSkk({ c }: Props) {
  const { skk } = c
  // The empty message serves two cases: no part to choose from, and a chosen part without badges.
  // The bar stands outside the page body and appears only once a part is shown.
  return (
    <>
      <PageBody>
        <RequirementsView requirements={skk} empty={EMPTY}>
          {(badges) =>
            badges.length ? (
              badges.map((badge) => <Badge key={badge.id} c={c} badge={badge} />)
            ) : (
              <CenteredEmptyList message={EMPTY} />
            )
          }
        </RequirementsView>
      </PageBody>
      {skk.shown && <DeedBar data={skk.shown} deeds={skkDeeds(c)} />}
    </>
  )
})

/**
 * An observer of its own, so a change in one badge need not redraw the others.
 */
const Badge = observer(function Badge({ c, badge }: Props & { badge: ItemSkkModel }) {
  const styles = useStyles()
  const { name, tkk_detail, items, is_tingkatan_active } = badge
  const heading = (
    <>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={tkk_detail?.image_url} imageType="Kwartir" fit="contain" />
      </View>
      <AppText variant="headlineMedium" style={styles.name}>
        {name}
      </AppText>
    </>
  )
  // The rows are given as a function, which leaves it to the card when to build them. Numbering
  // starts at 1 again in each badge, and `is_tingkatan_active` opens or closes all requirements of
  // the badge together. The day is passed in its short form, in place of ItemSku's long default.
  return (
    <FoldedCard heading={heading}>
      {() => (
        <View style={styles.items}>
          {items.map((item, index) => (
            <ItemSku
              key={item.id}
              requirements={c.skk}
              item={item}
              number={index + 1}
              isOpen={is_tingkatan_active}
              dayAs={DateHelper.simpleDate}
            />
          ))}
        </View>
      )}
    </FoldedCard>
  )
})

/**
 * A radius of half the side makes the picture's background a circle.
 */
const useStyles = themed((colors) => ({
  picture: {
    width: Sizes.size45,
    height: Sizes.size45,
    padding: Sizes.size4,
    borderRadius: Sizes.size45 / 2,
    backgroundColor: colors.white,
  },
  name: { flex: 1 },
  items: { gap: Sizes.size12, paddingTop: Sizes.size8 },
}))
