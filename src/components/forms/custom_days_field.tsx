import { observer } from 'mobx-react-lite'
import { DateHelper } from '@/utils/date_helper'
import type { Days } from '@/utils/date_time_utils'
import { selectDays } from './days_sheet'
import { PickerField, type PickerFieldProps } from './picker_field'

type Props = PickerFieldProps<Days | undefined> & {
  /** The first and the last day that can be picked. */
  start?: Date
  end?: Date
}

/** A span of days, both ends included. */
export const CustomDaysField = observer(function CustomDaysField({ start, end, ...rest }: Props) {
  const { field } = rest
  const pick = async () => {
    const days = await selectDays({ initial: field.value, start, end })
    if (days) field.set(days)
  }
  const { from, until } = field.value ?? {}
  const text = from && until && `${DateHelper.simpleDate(from)} - ${DateHelper.simpleDate(until)}`
  return <PickerField {...rest} icon="calendar" text={text} onTap={pick} />
})
