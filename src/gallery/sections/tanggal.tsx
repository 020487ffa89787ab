/*
 * Shows the date and time inputs, and the texts that the date helpers make, under the names of
 * what they show. The inputs hold their value in a `Field` kept in state, while the texts are
 * worked out again at each render from the current time and a few fixed dates.
 */
import { useState } from 'react'
import { CustomDateField, CustomTimeField } from '@/components/forms/custom_date_field'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { Field, optional } from '@/state/form'
import { DateHelper, formatDateRangeV2, getDateTimeFormatedId, getPostTime2 } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'

const EVENT = '2023-08-17 08:00:00'

export default {
  CustomDateField() {
    // The function form builds the fields on the first render only; later renders get the same
    // objects, so a chosen date stays.
    const [field] = useState(() => ({
      empty: new Field<Date | undefined>('Tanggal Lahir', undefined),
      filled: new Field<Date | undefined>('Tanggal Mulai', new Date(), optional),
      disabled: new Field<Date | undefined>('Tanggal', new Date(), optional),
    }))
    return (
      <>
        <CustomDateField field={field.empty} hint="01 Januari 2020" end={new Date()} />
        <CustomDateField field={field.filled} />
        <CustomDateField field={field.disabled} enabled={false} />
      </>
    )
  },
  CustomTimeField() {
    const [field] = useState(() => new Field<Date | undefined>('Jam Mulai', undefined, optional))
    return <CustomTimeField field={field} />
  },
  'DateHelper, DateTimeUtils'() {
    const now = new Date()
    // Takes an age in minutes: 90 gives the moment 5,400,000 ms before `now`. The ages listed
    // below run from this moment to 1500 (25 hours) and 6000 (100 hours, over four days).
    const ago = (minutes: number) => DateTimeUtils.getChatTimeText(new Date(now.getTime() - minutes * 60_000))
    const samples = {
      simpleDate: DateHelper.simpleDate(now),
      normalDate: DateHelper.normalDate(now),
      dateByDay: DateHelper.dateByDay(now),
      dateByDayAndHour: DateHelper.dateByDayAndHour(now, '|'),
      simpleDate24Hour: DateHelper.simpleDate24Hour(now),
      longDateFromString: DateHelper.longDateFromString('17-08-2023'),
      'tanpa tanggal': DateHelper.longDateFromString('00-00-0000'),
      formatDateRangeV2: formatDateRangeV2(EVENT, '2023-08-17 12:00:00'),
      getPostTime2: getPostTime2(EVENT),
      getDateTimeFormatedId: getDateTimeFormatedId(now),
      getChatTimeText: [0, 5, 90, 1500, 6000].map(ago).join(', '),
    }
    return Object.entries(samples).map(([name, text]) => <CustomFormView key={name} label={name} value={text} />)
  },
}
