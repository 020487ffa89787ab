import { date, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

const kursus = {
  id: required(whole()),
  nama: text(''),
  kategori: text(''),
  foto: text(''),
  createdAt: date(),
  jumlah_modul: whole(0),
}

export const KursusSfhModel = record(kursus)
export type KursusSfhModel = RecordOf<typeof KursusSfhModel>

/** A course that the member has begun. */
export const RiwayatKursusModel = record({ ...kursus, persentase_kursus: whole(0) })
export type RiwayatKursusModel = RecordOf<typeof RiwayatKursusModel>

export const Modul = record({ id: required(whole()), nama: text(''), persentasse_modul: whole(0) })
export type Modul = RecordOf<typeof Modul>

/** A course as the member goes through it. */
export const DetailKursusModel = record({
  id: required(whole()),
  nama: text(''),
  kategori: text(''),
  foto: text(''),
  persentase_kursus: whole(0),
  moduls: list(Modul),
})
export type DetailKursusModel = RecordOf<typeof DetailKursusModel>

/** How far the member has come, and the certificate of those who have passed. */
export const HasilAkhirModel = record({
  lulus: flag(false),
  total_materi: whole(0),
  total_lulus: whole(0),
  sertifikat_url: text(''),
})
export type HasilAkhirModel = RecordOf<typeof HasilAkhirModel>
