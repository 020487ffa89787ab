/*
 * Two form fields that show a date or a time as text and open a picker when they are tapped. The
 * answer is awaited and written into the field, which as an observed value redraws the text.
 */
import { observer } from 'mobx-react-lite'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { PickerField, type PickerFieldProps } from './picker_field'

type Props<T> = PickerFieldProps<T | undefined> & {
  /** The first and the last day that can be picked. */
  start?: Date
  end?: Date
}

export const CustomDateField = observer(function CustomDateField({ start, end, ...rest }: Props<Date>) {
  const { field } = rest
  const pick = async () => {
    const day = await DateTimeUtils.selectDate({ initial: field.value, start, end })
    // An answer without a value leaves the field as it was, so closing the picker does not empty
    // it.
    if (day) field.set(day)
  }
  return <PickerField {...rest} icon="calendar" text={field.value && DateHelper.longDate(field.value)} onTap={pick} />
})

export const CustomTimeField = observer(function CustomTimeField(props: PickerFieldProps<Date | undefined>) {
  const { field } = props
  const pick = async () => {
    const time = await DateTimeUtils.selectTime(field.value)
    if (time) field.set(time)
  }
  return <PickerField {...props} icon="clock" text={field.value && DateHelper.normalTime(field.value)} onTap={pick} />
})
