import { alsoAs, custom, date, flag, list, type RecordOf, record, required, text, texts, whole } from '@/state/record'

/** The name of a reference, which some endpoints give by itself and others within its record. */
export const named = <T extends string | undefined>(whenAbsent: T, key = 'nama') =>
  custom((value) => {
    if (value === undefined) return whenAbsent
    if (typeof value !== 'object') return `${value}`
    const { name, [key]: given = name } = value as Record<string, unknown>
    return `${given ?? '-'}`
  })

/** That somebody has read a letter says nothing of its course, and changes by itself as soon as it is shown. */
export const statusOfCourse = () =>
  custom((value) => (['Surat Telah Diterima', 'Surat Dibaca'].includes(`${value}`) ? undefined : text().read(value)))

/** A position or department to which a letter or memo goes. */
export const Tujuan = record({
  id: required(text()),
  name: alsoAs(text(''), 'judul', 'nama', 'bidang', 'description'),
  /** Its place in the list of this memo, by which it is put in order. */
  tujuan_id: whole(0),
})
export type Tujuan = RecordOf<typeof Tujuan>

/** A note that somebody wrote when a letter or memo passed, or a response to it. */
export const Catatan = record({
  nama_jabatan: text(),
  catatan: text(),
  role: text(),
  file: alsoAs(text(), 'lampiran'),
  is_tanggapan: flag(false),
  created_at: date(),
})
export type Catatan = RecordOf<typeof Catatan>

/** A document of a letter. */
export const Lampiran = record({
  filename: text(),
  url: alsoAs(text(), 'lampiran_url'),
  /** The same to be edited. */
  url_doc: text(),
})
export type Lampiran = RecordOf<typeof Lampiran>

export const Ditujukan = record({ id: required(text()), nama: text(''), is_centang: flag() })
export type Ditujukan = RecordOf<typeof Ditujukan>

/** A group of positions to which letters and memos can be addressed. */
export const DitujukanModel = record({ nama_group: text(''), id_group: whole(), ditujukan: list(Ditujukan) })
export type DitujukanModel = RecordOf<typeof DitujukanModel>

/** One step of the way of a letter or memo. */
export const RiwayatSuratModel = record({
  nama_jabatan: text(),
  role: text(),
  status: text(''),
  created_at: date(),
  bidang: texts(),
})
export type RiwayatSuratModel = RecordOf<typeof RiwayatSuratModel>

/** What waits at the home of the letters. */
export const BerandaVadozaravModel = record({
  jumlah_surat_masuk: whole(0),
  jumlah_surat_keluar: whole(0),
  jumlah_surat_masuk_unread: whole(0),
  jumlah_surat_keluar_unread: whole(0),
  jumlah_surat_disposisi: whole(0),
  jumlah_surat_keluar_final: whole(0),
  jumlah_nota: whole(0),
  jumlah_nota_unread: whole(0),
  jumlah_nota_selesai: whole(0),
})
export type BerandaVadozaravModel = RecordOf<typeof BerandaVadozaravModel>
