/*
 * Reads the steps in the history of an application, shows them as rows of a timeline, and tells
 * decisions from other steps by the wording of the status.
 */
import type { Step } from '@/components/lists/timeline'
import { date, type RecordOf, record, text } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'

/** A step of an application for an award. */
export const StatusTpodModel = record({
  created_at: date(),
  status: record({ status: text('') }).optional(),
  user: record({ nama: text('') }).optional(),
})
export type StatusTpodModel = RecordOf<typeof StatusTpodModel>

/** As it stands in the history. */
export const stepOf = ({ status, user, created_at }: StatusTpodModel): Step => ({
  title: status?.status || '-',
  text: user?.nama,
  date: created_at && DateHelper.simpleDate24Hour(created_at),
  isRefused: status?.status.includes('Ditolak'),
})

/**
 * The word must open the status; a missing status is no decision.
 */
export const isKeputusan = ({ status }: StatusTpodModel) => /^(Disetujui|Ditolak)/.test(status?.status ?? '')
