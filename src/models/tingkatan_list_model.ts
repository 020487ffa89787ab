/*
 * Reads one entry of a list of bodies, which needs an id; its code may also arrive as kode or
 * basis, and the member counts stay text.
 */
import { alsoAs, type RecordOf, record, required, text, whole } from '@/state/record'

/** A headquarters or unit in a list. */
export const TingkatanListModel = record({
  id: required(whole()),
  name: text(),
  tingkatan: text(),
  kode_gudep: alsoAs(text(), 'kode', 'basis'),
  jumlah_anggota_muda: text(''),
  jumlah_anggota_dewasa: text(''),
  jumlah_anggota_total: text(''),
  pendidikan_image_url: text(),
  sekolah_id: text(''),
})
export type TingkatanListModel = RecordOf<typeof TingkatanListModel>
