/*
 * Lists the deposits under headings for their days. The controller has already put `day` on the
 * first row of each day, so an entry prints a heading just when it has one and needs to know
 * nothing of its neighbours. Tapping an entry asks for the right to see details and then opens the
 * detail page with the deposit's id.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { currencyFormatter } from '@/utils/utility'
import { bankName } from '../../components/bank_name'
import { RiwayatTransaksiController, type Transaksi } from '../../controllers/riwayat_transaksi_controller'

/** What was paid into the wallet, day by day. */
export default function RiwayatTransaksiPage() {
  const { transaksi } = useController(RiwayatTransaksiController)
  return (
    <Page title="Riwayat Transaksi">
      <PagedListView
        list={transaksi}
        row={row}
        skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}
        empty="Tidak Ada Data Transaksi"
      />
    </Page>
  )
}

/**
 * Defined outside the page, so the list gets the same function on every render.
 */
const row = (transaksi: Transaksi) => <Entry transaksi={transaksi} />

const Entry = observer(function Entry({ transaksi }: { transaksi: Transaksi }) {
  const styles = useStyles()
  const { id, day, nominal, status, bank } = transaksi
  // Three cases follow from these two flags. Pending shows "Menunggu Pembayaran" without the way
  // to pay. Success shows the way to pay alone, "bank_x" as "BANK X". Anything else counts as
  // failed and shows "Gagal • BANK X". `filter(Boolean)` drops an empty name, which leaves "Gagal"
  // without a stray bullet.
  const isPending = status === 'pending'
  const isPaid = status === 'success'
  // The key is the same one that the route of the detail page names, so the two have to change
  // together.
  const open = () =>
    PermissionsMenuUtils.definePermissions('get-deposit-detail', () => Nav.to('/detail-transaksi-page', id))
  return (
    <View style={styles.entry}>
      {day !== undefined && (
        <AppText role="heading" color="inverseSurface">
          {day}
        </AppText>
      )}
      <CustomOnTap onTap={open} style={styles.row}>
        <Icon name="top-up" color="primary" />
        <View style={styles.lines}>
          <AppText variant="bodyLarge">Top Up Saldo</AppText>
          <AppText color={isPending ? 'tertiary' : 'surface'} style={styles.bold}>
            {isPending ? 'Menunggu Pembayaran' : [!isPaid && 'Gagal', bankName(bank)].filter(Boolean).join(' • ')}
          </AppText>
        </View>
        <AppText color={isPending || isPaid ? 'tertiary' : 'error'} style={styles.bold}>
          {currencyFormatter(nominal)}
        </AppText>
      </CustomOnTap>
    </View>
  )
})

const useStyles = themed((colors) => ({
  entry: { gap: Sizes.size8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 48,
    paddingBottom: Sizes.size12,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  lines: { flex: 1, gap: Sizes.size2 },
  bold: { fontWeight: '600' },
}))
