import { type RecordOf, record, text } from '@/state/record'

/** Where an organisation has its seat. Without an address, none is known yet. */
export const LokasiModel = record({
  alamat: text(),
  alamat_latitude: text(),
  alamat_longitude: text(),
  propinsi_id: text('0'),
  kabupaten_id: text('0'),
  kecamatan_id: text('0'),
  desa_id: text('0'),
})
export type LokasiModel = RecordOf<typeof LokasiModel>
