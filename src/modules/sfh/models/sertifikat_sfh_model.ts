import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A certificate of the member's own, of a course that was passed. */
export const SertifikatSfhModel = record({
  id: required(whole()),
  nama: text(''),
  kategori: text(''),
  foto: text(''),
  jumlah_modul: whole(0),
  sertifikat_url: text(''),
  tanggal_dicapai: text('-'),
})
export type SertifikatSfhModel = RecordOf<typeof SertifikatSfhModel>

/** The back end writes "-" where there is none. */
export const hasDocument = (address: string) => !!address && address !== '-'

export const TotalModel = record({ total: whole() })

/** Somebody who has taken a course, as its administrators see it. */
export const RekapAnggotaSfhModel = record({
  id: required(whole()),
  nama: text('-'),
  foto: text(''),
  nta: text('-'),
  kwartir: text('-'),
  sertifikat_url: text('-'),
  created_at: text('-'),
  masukan: text('-'),
})
export type RekapAnggotaSfhModel = RecordOf<typeof RekapAnggotaSfhModel>
