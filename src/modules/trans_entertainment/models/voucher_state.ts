/*
 * Turns the used flag and the day of a voucher into a text, a colour and whether it can be used.
 * Used is checked before expired, so a used voucher of last week reads as used.
 */
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import type { Tint } from '@/utils/theme'
import type { MyVoucherModel } from './trans_model'

type State = { text: string; color: Tint; isUsable: boolean }

/** Whether a voucher still opens the gate. */
export function stateOf(
  { salesticket_isused, salesticket_date: day }: Pick<MyVoucherModel, 'salesticket_isused' | 'salesticket_date'>,
  now = getTimeNow(),
): State {
  if (salesticket_isused === 1) return { text: 'Sudah digunakan', color: 'secondary', isUsable: false }
  // Midnight of today, so a voucher for today still holds at 23:00.
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  if (day && day < today) return { text: 'Masa berlaku habis', color: 'surface', isUsable: false }
  const text = `Voucher berlaku pada ${DateHelper.dateBirth(day)}`
  return { text, color: 'surface', isUsable: salesticket_isused === 0 && !!day }
}
