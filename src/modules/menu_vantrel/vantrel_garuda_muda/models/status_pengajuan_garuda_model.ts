import type { Step } from '@/components/lists/timeline'
import { date, type RecordOf, record, required, text, whole } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'

/** A step of an application for the Garuda level. */
export const StatusPengajuanGarudaModel = record({
  id: required(whole()),
  status: text(''),
  nama: text('-'),
  golongan: text('-'),
  created_at: date(),
})
export type StatusPengajuanGarudaModel = RecordOf<typeof StatusPengajuanGarudaModel>

const { weekday, longDate, normalTime } = DateHelper

/** As it stands in the history. */
export const stepOf = ({ status, golongan, nama, created_at }: StatusPengajuanGarudaModel): Step => ({
  title: `${status} (${golongan} - ${nama})`,
  date: created_at && `${weekday(created_at)}, ${longDate(created_at)} - ${normalTime(created_at)}`,
})
