/*
 * A bottom sheet with two date fields that answers a span of days. The days are held in fields of
 * the sheet's own, so the caller's value stays as it is until OK hands over the result.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { Field } from '@/state/form'
import type { Days } from '@/utils/date_time_utils'
import { CustomDateField } from './custom_date_field'

type Props = { initial?: Days; start?: Date; end?: Date; onDone: (days: Days) => void }

/** Answers the span of days that was picked, or nothing. */
export const selectDays = (options: Omit<Props, 'onDone'>) =>
  showCustomBottomSheetTitle<Days>((close) => <DaysSheet {...options} onDone={close} />, 'Rentang Tanggal')

const DaysSheet = observer(function DaysSheet({ initial, start, end, onDone }: Props) {
  // Made once when the sheet opens; new fields on each drawing would lose what was picked.
  const [{ first, last }] = useState(() => ({
    first: new Field<Date | undefined>('Dari', initial?.from),
    last: new Field<Date | undefined>('Sampai', initial?.until),
  }))
  // In whichever order they were picked.
  const [from, until] = [first.value, last.value].filter((day) => day !== undefined).sort((one, other) => +one - +other)
  // Picking the 12th and then the 5th answers 5 to 12, and the same day twice is a span of one
  // day. With a single day, until is undefined and the button stays disabled.
  return (
    <>
      <CustomDateField field={first} start={start} end={end} />
      <CustomDateField field={last} start={start} end={end} />
      <CustomButtonPrimary label="OK" enabled={!!until} onPressed={() => from && until && onDone({ from, until })} />
    </>
  )
})
