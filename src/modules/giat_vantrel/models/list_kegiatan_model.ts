import { day, flag, type RecordOf, record, required, text, whole } from '@/state/record'

/** An event in a list of many. */
export const ListKegiatanModel = record({
  id: required(whole()),
  nama: text(''),
  tanggal_kegiatan: day(),
  lokasi: text('-'),
  bidang_kegiatan: text(''),
  foto_kegiatan: text(),
  /** The signed-in person takes part. */
  is_peserta: flag(false),
})
export type ListKegiatanModel = RecordOf<typeof ListKegiatanModel>
