/*
 * Lists the member's vouchers and opens the detail of those that can be used. The controller holds
 * the paged list, `row` turns each model into a `Voucher`, and `stateOf` settles how that voucher
 * looks and whether it answers a tap.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { VoucherTransController } from '../controllers/voucher_trans_controller'
import type { MyVoucherModel } from '../models/trans_model'
import { stateOf } from '../models/voucher_state'

/** The tickets that the member has claimed. */
export default function VoucherTransPage() {
  const { vouchers } = useController(VoucherTransController)
  return (
    <Page title="Voucher Saya">
      <PagedListView
        list={vouchers}
        row={row}
        skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}
        empty="Anda belum memiliki voucher"
      />
    </Page>
  )
}

/**
 * Stands outside the page, so the list gets the same function on each render.
 */
const row = (voucher: MyVoucherModel) => <Voucher voucher={voucher} />

const Voucher = observer(function Voucher({ voucher }: { voucher: MyVoucherModel }) {
  const styles = useStyles()
  const { salesticket_id, branchticket_name, branchticket_image, ticketbutton_name } = voucher
  // Label, colour and tap come from this one result and so can't disagree. When `isUsable` is
  // false, the card gets no `onTap` and is tinted with `styles.over`.
  const { text, color, isUsable } = stateOf(voucher)
  // Passes on the id of the ticket alone, not the model.
  const open = () => Nav.to('/detail-voucher-trans', salesticket_id)
  return (
    <CardRow onTap={isUsable ? open : undefined} style={!isUsable && styles.over}>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={branchticket_image} />
      </View>
      <View style={styles.lines}>
        <AppText variant="headlineMedium">{branchticket_name}</AppText>
        <View style={styles.kind}>
          <Icon name="post" size={Sizes.size16} color="primary" />
          <AppText numberOfLines={1} style={styles.name}>
            {ticketbutton_name}
          </AppText>
        </View>
        <AppText color={color}>{text}</AppText>
      </View>
    </CardRow>
  )
})

/**
 * The two digits after a colour are its opacity in hex: 40 is 64 of 255, about a quarter, and 80
 * is 128 of 255, about half. This holds only while the theme gives these colours as six hex
 * digits.
 */
const useStyles = themed((colors) => ({
  over: { backgroundColor: `${colors.outline}40` },
  picture: {
    width: Sizes.size72,
    height: Sizes.size72,
    overflow: 'hidden',
    borderRadius: Sizes.radiusMedium,
    backgroundColor: `${colors.primary}80`,
  },
  lines: { flex: 1, gap: Sizes.size4 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size6 },
  name: { flex: 1 },
}))
