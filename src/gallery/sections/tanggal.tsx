import { useState } from 'react'
import { CustomDateField, CustomTimeField } from '@/components/forms/custom_date_field'
import { TextRow } from '@/components/label/text_row'
import { DateHelper, formatDateRangeV2, getDateTimeFormatedId, getPostTime2 } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Field, optional } from '@/utils/form'

const EVENT = '2023-08-17 08:00:00'

export default function Tanggal() {
  const [field] = useState(() => ({
    born: new Field<Date | undefined>('Tanggal Lahir', undefined),
    day: new Field<Date | undefined>('Tanggal', new Date(), optional),
    time: new Field<Date | undefined>('Jam Mulai', undefined, optional),
  }))
  const now = new Date()
  const ago = (minutes: number) => DateTimeUtils.getChatTimeText(new Date(now.getTime() - minutes * 60_000))
  return (
    <>
      <CustomDateField field={field.born} hint="01 Januari 2020" end={now} />
      <CustomDateField field={field.day} enabled={false} />
      <CustomTimeField field={field.time} />
      <TextRow label="Hari" value={DateHelper.dateByDayAndHour(now, '|')} />
      <TextRow label="Singkat" value={DateHelper.simpleDate(now)} />
      <TextRow label="Dari teks" value={DateHelper.longDateFromString('17-08-2023')} />
      <TextRow label="Tidak ada" value={DateHelper.longDateFromString('00-00-0000')} />
      <TextRow label="Kegiatan" value={formatDateRangeV2(EVENT, '2023-08-17 12:00:00')} />
      <TextRow label="Kiriman" value={getPostTime2(EVENT)} />
      <TextRow label="Judul hari" value={getDateTimeFormatedId(now)} />
      <TextRow label="Lalu" value={[0, 5, 90, 1500, 6000].map(ago).join(', ')} />
    </>
  )
}
