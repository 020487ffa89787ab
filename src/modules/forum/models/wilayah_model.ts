import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A headquarters or unit to which the person belongs. */
export const WilayahModel = record({
  /** Of the level. */
  id: required(whole()),
  tingkatan: text(''),
  /** Of the body itself. */
  tingkatan_id: required(whole()),
  tingkatan_name: text(''),
})
export type WilayahModel = RecordOf<typeof WilayahModel>
