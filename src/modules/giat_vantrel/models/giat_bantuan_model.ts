import { type RecordOf, record, required, text, whole } from '@/state/record'

/** Whom to call in an emergency at an event. */
export const GiatBantuanModel = record({
  id: required(whole()),
  nomor: text(''),
  nama: text('-'),
  deskripsi: text(''),
})
export type GiatBantuanModel = RecordOf<typeof GiatBantuanModel>
