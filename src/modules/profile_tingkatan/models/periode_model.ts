import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A term for which boards are elected, the same for the whole movement. */
export const PeriodeModel = record({
  id: required(whole()),
  nama: required(text()),
  is_active: whole(0),
})
export type PeriodeModel = RecordOf<typeof PeriodeModel>
