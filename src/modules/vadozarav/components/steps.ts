/*
 * Turns the recorded steps of a letter into titles and dates for the timeline, worded by the kind
 * of office that looks.
 */
import type { Step } from '@/components/lists/timeline'
import { DateHelper } from '@/utils/date_helper'
import type { RiwayatSuratModel } from '../models/letter_parts'
import { office } from '../office'

/** The way of a letter or memo, as people read it. */
export function stepsOf(steps: RiwayatSuratModel[]): Step[] {
  // Empty parts are dropped: 'Dikirim' with role 'A' and no bidang gives 'Dikirim A'.
  const { isKwartir } = office()
  return steps.map(({ status, role, nama_jabatan, bidang, created_at }) => ({
    title: [status, ...(isKwartir ? [role, bidang.join(', ')] : [nama_jabatan])].filter(Boolean).join(' '),
    date: created_at && DateHelper.simpleDate24Hour(created_at),
  }))
}
