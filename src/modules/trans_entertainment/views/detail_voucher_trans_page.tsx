/*
 * Shows one voucher with its state, QR code and steps, and lets the member save it as a picture.
 * The id from the route makes the controller, whose voucher Remote serves the content, the refresh
 * and the download button. The view ref links drawing and saving: Captured gets it, and save()
 * hands it to unduh().
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Card } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { QrCode } from '@/components/media/qr_code'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Captured } from '@/platform/captured'
import { Refresh } from '@/platform/refresh'
import { useScreenSize } from '@/platform/screen'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DetailVoucherTransController } from '../controllers/detail_voucher_trans_controller'
import type { MyVoucherModel } from '../models/trans_model'
import { stateOf } from '../models/voucher_state'

/**
 * Each text is also its React key, so two steps must not read the same.
 */
const steps = [
  '• Persiapkan Voucher',
  '• Datang ke Lokasi Penukaran',
  '• Tunjukkan Voucher kepada Petugas',
  '• Verifikasi Identitas (Jika Diminta)',
  '• Pilih Layanan atau Produk',
  '• Nikmati Layanan',
]

/** A voucher with the code that opens the gate. */
export default observer(function DetailVoucherTransPage({ arg: id }: { arg: string }) {
  const styles = useStyles()
  const c = useController(DetailVoucherTransController, id)
  const view = useRef<View>(null)
  // While the ref is still null, a press does nothing.
  const save = () => view.current && c.unduh(view.current)
  // The button is there only with a voucher, so an empty page cannot be saved. Captured wraps the
  // content alone, inside ScrollArea, which keeps the title and the button out of the picture.
  return (
    <Page
      title="Detail Voucher"
      action={c.voucher.value && <CustomButtonAction label="Unduh" icon="download" onPressed={save} />}
    >
      <ScrollArea refresh={<Refresh onRefresh={c.voucher.reload} />}>
        <Captured ref={view} style={styles.column}>
          <RemoteView data={c.voucher}>
            {(voucher) => (voucher ? <Voucher voucher={voucher} /> : <CenteredEmptyList message="Belum ada data" />)}
          </RemoteView>
        </Captured>
      </ScrollArea>
    </Page>
  )
})

function Voucher({ voucher }: { voucher: MyVoucherModel }) {
  const styles = useStyles()
  const { width } = useScreenSize()
  const { branchticket_name, ticketbutton_name, ticketbutton_code, salesticket_qrcode, salesticket_date } = voucher
  // The code below is drawn in any state; this text is what tells a used or expired voucher. The
  // colour 'surface', which stateOf() gives unless the voucher is used, is turned into undefined,
  // so the text keeps its default colour.
  const { text, color } = stateOf(voucher)
  // The size of the code follows the screen: a width of 392 gives 392 / 1.4 = 280.
  return (
    <>
      <AppText color={color === 'surface' ? undefined : color} style={styles.state}>
        {text}
      </AppText>
      <View style={styles.voucher}>
        <AppText role="heading" variant="headlineLarge" style={styles.centred}>
          {branchticket_name}
        </AppText>
        <AppText style={styles.centred}>{ticketbutton_name}</AppText>
        <QrCode text={salesticket_qrcode} size={width / 1.4}>
          <AssetPicture assetPath={DirectoryAsset.logoAppDark} fit="contain" />
        </QrCode>
        <AppText variant="headlineMedium">Kode : {ticketbutton_code}</AppText>
        <AppText>Tanggal Bermain : {DateHelper.dateBirth(salesticket_date)}</AppText>
      </View>
      <Card>
        <AppText role="heading" variant="headlineMedium">
          Tata Cara Penukaran
        </AppText>
        {steps.map((step) => (
          <AppText key={step}>{step}</AppText>
        ))}
      </Card>
    </>
  )
}

/**
 * The background belongs to column because that is the style of the captured view, so it becomes
 * part of the picture. The 0D behind the tertiary colour is a hex alpha, 13 of 255 or about 5
 * percent.
 */
const useStyles = themed((colors) => ({
  column: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage, backgroundColor: colors.background },
  state: {
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.tertiary,
    textAlign: 'center',
    backgroundColor: `${colors.tertiary}0D`,
  },
  voucher: {
    alignItems: 'center',
    gap: Sizes.size12,
    padding: Sizes.size16,
    borderWidth: 2,
    borderStyle: 'dotted',
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  centred: { textAlign: 'center' },
}))
