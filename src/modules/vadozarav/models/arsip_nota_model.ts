import { date, day, list, type RecordOf, record, required, text, textForm, whole } from '@/state/record'

/** A file of an archive entry. */
export const Lampiran = record({
  id: whole(),
  surat_id: whole(),
  nota_id: whole(),
  filename: text(),
  lampiran_url_doc: text(),
  lampiran_url_pdf: text(),
  /** Where any file is found, not only a picture. */
  lampiran_url_img: text(),
  tipe: text(),
  revisi: textForm(''),
  created_by: whole(),
  created_at: date(),
  updated_at: date(),
})
export type Lampiran = RecordOf<typeof Lampiran>

/** What was filed with a memo under a name and a number. */
export const ArsipNotaModel = record({
  id: required(whole()),
  nota_id: whole(),
  tanggal: day(),
  nama: text(),
  no_nota: text(),
  deskripsi: text(),
  created_by: whole(),
  updated_by: whole(),
  created_at: date(),
  updated_at: date(),
  lampirans: list(Lampiran),
})
export type ArsipNotaModel = RecordOf<typeof ArsipNotaModel>
