/*
 * Defines an award once as a record and derives the type of the same name from it. `id` is
 * required, while `penghargaan` may be absent, so readers reach its name with `?.`.
 */
import { type RecordOf, record, required, text, whole } from '@/state/record'

const PenghargaanDetail = record({
  jenis: text(),
  name: text('Penghargaan'),
  description: text(),
  image_url: text(),
})

/** An award that a member holds. */
export const PenghargaanModel = record({
  id: required(whole()),
  tanggal_terima: text('-'),
  image_url: text(),
  no_sk: text('-'),
  status_approve: text('Pending'),
  penghargaan: PenghargaanDetail.optional(),
})
export type PenghargaanModel = RecordOf<typeof PenghargaanModel>
