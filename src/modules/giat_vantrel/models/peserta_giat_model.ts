import { type RecordOf, record, required, text, whole } from '@/state/record'

/** One of the contingents that come to an event. */
export const PesertaGiat = record({ id: required(whole()), kontingen: text('-'), total: whole(0) })
export type PesertaGiat = RecordOf<typeof PesertaGiat>

/** How many have registered for an event, and how many of them are approved. */
export const RekapGiatModel = record({
  total_kontingen: whole(),
  total_disetujui: whole(),
  total_peserta: whole(),
  total_putra_disetujui: whole(),
  total_putra: whole(),
  total_putri_disetujui: whole(),
  total_putri: whole(),
})
export type RekapGiatModel = RecordOf<typeof RekapGiatModel>

/** A headquarters and where it has its seat: by that its contingents are found. */
export const KwardaListModel = record({
  name: text(''),
  kecamatan: record({
    kabupaten_id: text(),
    kabupaten: record({ propinsi_id: text() }).optional(),
  }).optional(),
})
export type KwardaListModel = RecordOf<typeof KwardaListModel>

/** Somebody who has registered with a contingent. */
export const PesertaGiatByKontingen = record({
  id: required(whole()),
  nama: text('-'),
  nta: text('-'),
  kategori_peserta: text('-'),
  nomor_urut: record({ name: whole() }).optional(),
  golongan_vantrel: record({ name: text() }).optional(),
  tempat_lahir: text(),
  /** Written as it came, since a page is opened with all this. */
  tanggal_lahir: text(),
  jenis_kelamin: text(''),
  /** 1 means that all is paid. */
  status_bayar: whole(),
})
export type PesertaGiatByKontingen = RecordOf<typeof PesertaGiatByKontingen>
