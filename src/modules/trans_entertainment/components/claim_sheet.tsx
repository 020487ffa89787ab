/*
 * Draws the sheet in which a member picks a day, a ticket count and, if needed, a phone number
 * before claiming a ticket. The form comes from the controller's formFor(), and the button hands
 * it back to onClaimVoucher() with the ticket and the location, so the checks and the request live
 * in the controller. ClaimSheet is no observer; it passes the phone Remote and the fields on
 * whole, and Phone and Count read them and redraw by themselves.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { whenOff } from '@/platform/off_button'
import type { Field } from '@/state/form'
import type { Remote } from '@/state/remote'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { DetailTransEntertainmentController } from '../controllers/detail_trans_entertainment_controller'
import type { TicketTransModel, TransLocationModel } from '../models/trans_model'

type Props = {
  c: DetailTransEntertainmentController
  ticket: TicketTransModel
  location: TransLocationModel
  /**
   * Passed through to onClaimVoucher(), which calls it in its after step, once the selection is
   * cleared.
   */
  onDone: () => void
}

/** When somebody comes, and with how many. */
export function ClaimSheet({ c, ticket, location, onDone }: Props) {
  const styles = useStyles()
  // The initializer runs on the first render only, so one form lives as long as the sheet. Calling
  // formFor() on each render would replace the form and lose what was entered.
  const [form] = useState(() => c.formFor(ticket))
  const { hp, day, quantity } = form.fields
  const { ticketbutton_image, ticketbutton_periodstart, ticketbutton_periodend } = ticket
  return (
    <>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={ticketbutton_image} />
      </View>
      <View style={styles.row}>
        <Icon name="calendar" color="primary" />
        <AppText style={styles.grow}>
          Masa berlaku voucher <AppText style={styles.bold}>{DateHelper.dateBirth(ticketbutton_periodstart)}</AppText>
          {' sampai '}
          <AppText style={styles.bold}>{DateHelper.dateBirth(ticketbutton_periodend)}</AppText>
        </AppText>
      </View>
      <Phone known={c.phone} field={hp} />
      <CustomDateField field={day} start={getTimeNow()} />
      <Count field={quantity} />
      <CustomButtonPrimary label="Klaim" onPressed={() => c.onClaimVoucher(location, ticket, form, onDone)} />
    </>
  )
}

/** Where nobody tells whether a number is on file, the member does. */
const Phone = observer(function Phone({ known, field }: { known: Remote<string>; field: Field<string> }) {
  const input = <CustomTextField isRequired field={field} hint="62" inputMode="tel" />
  // With an error, a value that is there all the same still counts and nothing is asked; without
  // one the input shows. Without an error the loaded text decides, and '' leads to the input as
  // well.
  if (known.error) return known.value ? null : input
  return (
    <RemoteView isPart data={known}>
      {(phone) => (phone ? null : input)}
    </RemoteView>
  )
})

const MOST = 4

/**
 * Keeps the number from 1 to MOST by leaving out the handler at either end: at 1 the minus gets
 * undefined, at 4 the plus does, while at 3 both work. The field has no check of its own in
 * formFor(), so the range is held here.
 */
const Count = observer(function Count({ field }: { field: Field<number> }) {
  const styles = useStyles()
  const { value } = field
  return (
    <CardRow>
      <AppText style={styles.grow}>{field.label}</AppText>
      <ButtonCountAction label="-" name="Kurangi" onTap={value > 1 ? () => field.set(value - 1) : undefined} />
      <AppText aria-live="polite" variant="headlineLarge" style={styles.number}>
        {value}
      </AppText>
      <ButtonCountAction label="+" name="Tambah" onTap={value < MOST ? () => field.set(value + 1) : undefined} />
    </CardRow>
  )
})

/**
 * A missing onTap is what marks the button as off, for whenOff() and for the style alike, so
 * callers pass no separate flag.
 */
function ButtonCountAction({ label, name, onTap }: { label: string; name: string; onTap?: () => void }) {
  const styles = useStyles()
  return (
    <CustomOnTap
      role="button"
      {...whenOff(!onTap)}
      aria-label={name}
      onTap={onTap}
      hitSlop={6}
      style={[styles.button, !onTap && styles.off]}
    >
      <AppText color="white" style={styles.sign}>
        {label}
      </AppText>
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  picture: { height: Sizes.size140, overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  grow: { flex: 1 },
  bold: { fontWeight: '700' },
  number: { minWidth: Sizes.size24, textAlign: 'center' },
  button: {
    width: Sizes.size36,
    height: Sizes.size36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.primary,
  },
  off: { backgroundColor: colors.outline },
  sign: { fontSize: FontSize.size20, fontWeight: '700' },
}))
