/*
 * Shows how one deposit stands and, once it has succeeded, its receipt. The controller loads the
 * deposit by the id in the route, and the effect asks it again whenever `useNow` gives a new
 * value. `State` is drawn for every status, `Receipt` for success only. From a pending deposit the
 * button replaces this page with the payment page, whose own footer button replaces itself with
 * this one, so going back and forth doesn't pile up pages.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { DotSeparator } from '@/components/label/dot_separator'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { TopUpModel } from '@/models/top_up_model'
import { useController } from '@/state/registry'
import { copy } from '@/utils/copy'
import { DateHelper } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { useNow } from '@/utils/session_time'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { currencyFormatter } from '@/utils/utility'
import { bankName } from '../../components/bank_name'
import { DetailTransaksiController } from '../../controllers/detail_transaksi_controller'

/**
 * The keys are the statuses that have a look of their own, with `failed` also serving as the
 * fallback in `State`. `as const` keeps the icon and colour names as literal types instead of
 * widening them to string.
 */
const states = {
  success: {
    icon: 'tick-square',
    color: 'secondary',
    title: 'Berhasil',
    text: 'Saldo berhasil masuk',
  },
  pending: {
    icon: 'clock',
    color: 'tertiary',
    title: 'Menunggu Pembayaran',
    text: 'Harap lakukan pembayaran sebelum \nBatas waktu pembayaran berakhir',
  },
  failed: {
    icon: 'close-square',
    color: 'error',
    title: 'Gagal',
    text: 'Tenang saja walaupun gagal saldo \nanda tidak akan berkurang',
  },
} as const

/** Whether money has arrived, as the back end knows it. */
export default observer(function DetailTransaksiPage({ arg: id }: { arg: string }) {
  const { transaksi, askAgain } = useController(DetailTransaksiController, id)
  // A new value here is what runs the effect below again. `askAgain` returns at once unless the
  // deposit is loaded and pending, so a settled deposit costs no further requests, and the first
  // run can't start a second load beside the one under way.
  const now = useNow()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each minute, and when the app comes back
  useEffect(() => void askAgain(), [now])
  return (
    <Page title="Rincian Transaksi" footer={<CustomButtonOutline label="Tutup" onPressed={Nav.back} />}>
      <PageBody>
        <RemoteView data={transaksi}>
          {(deposit) => (
            <>
              <State deposit={deposit} />
              {deposit.status === 'success' && <Receipt deposit={deposit} />}
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
})

function State({ deposit: { id, status, nominal } }: { deposit: TopUpModel }) {
  const styles = useStyles()
  // Any status other than success or pending is shown as failed: "expired", for instance, would
  // get the title "Gagal". Without this fallback an unknown status would give undefined, and
  // taking it apart would throw.
  const { icon, color, title, text } = states[status === 'success' || status === 'pending' ? status : 'failed']
  return (
    <View style={styles.state}>
      <Icon name={icon} size={Sizes.size55} color={status === 'success' ? 'tertiary' : color} />
      <AppText role="heading" variant="headlineLarge" color={color}>
        {title}
      </AppText>
      <AppText style={styles.amount}>{currencyFormatter(nominal)}</AppText>
      <View style={styles.row}>
        <Icon name="top-up" color="primary" />
        <AppText variant="bodyLarge">Top Up Saldo</AppText>
      </View>
      {status === 'pending' && (
        <CustomButtonAction label="Buka Tagihan Pembayaran" onPressed={() => Nav.replace('/payment-page', id)} />
      )}
      <AppText color={status === 'success' ? 'tertiary' : 'surface'} style={styles.centred}>
        {text}
      </AppText>
    </View>
  )
}

const salin = (text: string) => copy(text, () => MessageUtils.general('Disalin ke clipboard'))

/**
 * The fee is a fixed 0, so the amount credited, the amount paid and the total are the same string:
 * a deposit of 50000 shows it on three lines. A fee other than 0 would need separate sums here.
 * Without a reference number the line shows "-" and gets no copy button, so the dash can't be
 * copied.
 */
function Receipt({ deposit }: { deposit: TopUpModel }) {
  const styles = useStyles()
  const { nominal, bank, created_at, no_transaksi } = deposit
  const amount = currencyFormatter(nominal)
  return (
    <View style={styles.receipt}>
      <AppText variant="headlineLarge" style={styles.centred}>
        {bankName(bank)}
      </AppText>
      <AppText role="heading" variant="headlineMedium">
        Detail Transaksi
      </AppText>
      <Line label="Masuk ke Saldo" value={amount} />
      <Line label="Tanggal" value={DateHelper.simpleDate(created_at)} />
      <Line label="Waktu" value={DateHelper.normalTime(created_at)} />
      <Line
        label="No Referensi"
        value={no_transaksi || '-'}
        onCopy={no_transaksi ? () => salin(no_transaksi) : undefined}
      />
      <Line label="Nominal Top Up" value={amount} />
      <Line label="Biaya Top Up" value={currencyFormatter(0)} />
      <DotSeparator />
      <Line isBold label="Total" value={amount} />
      <DotSeparator />
    </View>
  )
}

type LineProps = { label: string; value: string; isBold?: boolean; onCopy?: () => void }

/**
 * The copy icon is there only if `onCopy` is given. Its spoken label names the reference number,
 * which fits the one line that passes `onCopy`; another line that can be copied would need a label
 * of its own. The small icon gets a `hitSlop` so that it is easier to tap.
 */
function Line({ label, value, isBold, onCopy }: LineProps) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <AppText color={isBold ? undefined : 'surface'} numberOfLines={1} style={isBold && styles.bold}>
        {label}
      </AppText>
      <AppText numberOfLines={1} style={[styles.value, isBold && styles.bold]}>
        {value}
      </AppText>
      {onCopy && (
        <CustomOnTap aria-label="Salin No Referensi" onTap={onCopy} hitSlop={14}>
          <Icon name="copy" size={Sizes.size15} color="primary" />
        </CustomOnTap>
      )}
    </View>
  )
}

/**
 * `value` takes the width that the label and the icon leave and aligns to the right, so the values
 * end at the same edge on lines without an icon.
 */
const useStyles = themed((colors) => ({
  state: { alignItems: 'center', gap: Sizes.size12, paddingVertical: Sizes.size24 },
  amount: { fontSize: FontSize.size24, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  centred: { textAlign: 'center' },
  receipt: {
    gap: Sizes.size12,
    paddingVertical: Sizes.size20,
    borderTopWidth: Sizes.size6,
    borderBottomWidth: Sizes.size6,
    borderColor: colors.surfaceTint,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  value: { flex: 1, textAlign: 'right' },
  bold: { fontWeight: '600' },
}))
