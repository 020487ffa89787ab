import { Golongan } from '@/models/profile_vantrel_model'
import { type RecordOf, record, required, text, whole } from '@/state/record'

/** An activity or a course in which a member took part. */
export const KegiatankursusModel = record({
  id: required(whole()),
  image_url: text(),
  sebagai: text(''),
  tempat: text(''),
  tanggal_terima: text(''),
  status_approve: text('Pending'),
  kegiatan: Golongan.optional(),
  type: text('-'),
  sertifikat: text(''),
})
export type KegiatankursusModel = RecordOf<typeof KegiatankursusModel>
