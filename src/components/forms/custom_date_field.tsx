import { observer } from 'mobx-react-lite'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils, type Days } from '@/utils/date_time_utils'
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
    if (day) field.set(day)
  }
  return <PickerField {...rest} icon="calendar" text={field.value && DateHelper.longDate(field.value)} onTap={pick} />
})

/** A span of days, both ends included. */
export const CustomDaysField = observer(function CustomDaysField({ start, end, ...rest }: Props<Days>) {
  const { field } = rest
  const pick = async () => {
    const days = await DateTimeUtils.selectDays({ initial: field.value, start, end })
    if (days) field.set(days)
  }
  const { from, until } = field.value ?? {}
  const text = from && until && `${DateHelper.simpleDate(from)} - ${DateHelper.simpleDate(until)}`
  return <PickerField {...rest} icon="calendar" text={text} onTap={pick} />
})

export const CustomTimeField = observer(function CustomTimeField(props: PickerFieldProps<Date | undefined>) {
  const { field } = props
  const pick = async () => {
    const time = await DateTimeUtils.selectTime(field.value)
    if (time) field.set(time)
  }
  return <PickerField {...props} icon="clock" text={field.value && DateHelper.normalTime(field.value)} onTap={pick} />
})
