import { alsoAs, custom, date, type Model, type RecordOf, record, text, whole } from '@/state/record'

/** A record that may be missing: its fields are empty then. */
const inner = <T>(model: Model<T>) => custom((value) => model.fromJson(value ?? {}))

/** One row of the table: what somebody has reported, and whether it was accepted. */
export const LaporanAnggotaKbModel = record({
  id: text(''),
  laporanId: alsoAs(text(''), 'id'),
  event_kb_id: text(''),
  peserta_kb_id: text(''),
  peserta: inner(record({ nama_lengkap: text(''), kb_id: text('') })),
  event: inner(record({ name: text('') })),
  status: whole(),
})
export type LaporanAnggotaKbModel = RecordOf<typeof LaporanAnggotaKbModel>

export const LaporanKbModel = record({
  jumlah_laporan: whole(0),
  jumlah_peserta: whole(0),
  jumlah_isverif: whole(0),
  jumlah_notverif: whole(0),
})
export type LaporanKbModel = RecordOf<typeof LaporanKbModel>

/** One picture or video that somebody has handed in. */
export const DetailLaporanAnggotaKbModel = record({
  attachment: text(''),
  tanggal_laporan: date(),
  deskripsi: text(''),
  peserta: inner(record({ nama_lengkap: text('') })),
})
export type DetailLaporanAnggotaKbModel = RecordOf<typeof DetailLaporanAnggotaKbModel>
