import { type RecordOf, record, text, textForm, whole } from '@/state/record'

/** A headquarters or unit, as the records that belong to it name it. */
export const KwartirModel = record({
  id: whole(),
  kecamatan_id: textForm(),
  pendidikan_id: whole(),
  name: text(''),
  kode_pria: text(),
  kode_wanita: text(),
  alamat: text(),
  image_url: text(''),
  is_delete: whole(),
  created_at: text(),
  updated_at: text(),
})
export type KwartirModel = RecordOf<typeof KwartirModel>
