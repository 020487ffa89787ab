/*
 * Builds the steps of a person's own proposal from its approval times and its status. Councils are
 * gone through upwards, because each depends on the one before, and the result is turned round at
 * the end.
 */
import type { Step } from '@/components/lists/timeline'
import { DateHelper } from '@/utils/date_helper'
import type { Council } from '../rights'
import type { PengajuanMandiriModel } from './pengajuan_model'

const names = { kwarcab: 'Kwarcab', kwarda: 'Kwarda', dolvek: 'Dolvek' }
const verdicts: Record<string, string> = { rejected: 'ditolak', need_pertimbangan: 'perlu pertimbangan' }
const at = (date?: Date) => date && DateHelper.simpleDate24Hour(date)

/** What happened to a proposal, the latest first. Whose member it is decides with which council it begins. */
export function timelineOf(proposal: PengajuanMandiriModel, level: string): Step[] {
  const { status, created_at } = proposal
  const isNational = level === 'dolvek'
  const councils: Council[] = isNational
    ? ['dolvek']
    : level === 'kwarda'
      ? ['kwarda', 'dolvek']
      : ['kwarcab', 'kwarda', 'dolvek']
  const steps = councils.flatMap((council, index): Step[] => {
    const approved = proposal[`verified_data_${council}_at`]
    // The first council is reached at once, a later one only after the approval before it. If
    // `kwarcab` has approved and the status is `rejected`, the refusal is put down to `kwarda`,
    // and `dolvek` gets no step.
    const isReached = !index || !!proposal[`verified_data_${councils[index - 1] as Council}_at`]
    const title = `Dewan Kehormatan ${names[council]}`
    if (approved) return [{ title: `Pengajuan ${isNational ? 'Disetujui' : 'disetujui'} ${title}`, date: at(approved) }]
    if (!isReached || !verdicts[status]) return []
    return [{ title: `Pengajuan ${verdicts[status]} ${title}`, isRefused: status === 'rejected' }]
  })
  return [...steps.reverse(), { title: isNational ? 'Pengajuan Dibuat' : 'Pengajuan dibuat', date: at(created_at) }]
}
