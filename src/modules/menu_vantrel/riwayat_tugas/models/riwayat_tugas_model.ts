import { Golongan } from '@/models/profile_vantrel_model'
import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A task that a member has had in the movement, and in which body. */
export const RiwayatTugasModel = record({
  id: required(whole()),
  image_url: text(),
  tugas: text(''),
  tanggal_terima: text(''),
  status_approve: text('Pending'),
  sekolah: Golongan.optional(),
  kecamatan: Golongan.optional(),
  kabupaten: Golongan.optional(),
  propinsi: Golongan.optional(),
})
export type RiwayatTugasModel = RecordOf<typeof RiwayatTugasModel>
