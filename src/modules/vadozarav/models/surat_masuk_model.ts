import { date, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { Catatan, Lampiran, named, statusOfCourse, Tujuan } from './letter_parts'

/** A unit that a letter concerns. */
export const Sekolahs = record({ id: whole(), name: text() })

/** A letter that came in. */
export const SuratMasukModel = record({
  id: required(whole()),
  asal_surat: text(),
  surat_sifat: named(undefined),
  surat_klasifikasi: named(undefined),
  no_surat: text(),
  perihal_surat: text(),
  no_agenda: text(),
  ringkasan_surat: text(),
  status: statusOfCourse(),
  /** The role at which it stands; none once it has finished its course. */
  posisi: text(),
  ditujukan: list(Tujuan),
  is_ditujukan: flag(),
  disposisi: list(Tujuan),
  is_disposisi: flag(),
  lampiran: list(Lampiran),
  tanggal_surat: day(),
  tanggal_surat_masuk: day(),
  catatan: list(Catatan),
  created_by: text(),
  updated_by: text(),
  created_at: date(),
  updated_at: date(),
  can_tanggapan: flag(false),
  can_teruskan: flag(false),
  can_fill_no_agenda: flag(false),
  tipe: text(''),
  sekolahs: list(Sekolahs),
})
export type SuratMasukModel = RecordOf<typeof SuratMasukModel>
