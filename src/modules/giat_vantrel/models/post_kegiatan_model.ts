import { custom, type RecordOf, record, text, textForm, texts } from '@/state/record'

const uraian = text('-')

/** What the post about an activity knows beyond the activity itself. */
export const PostKegiatanModel = record({
  waktu_mulai: text(''),
  waktu_selesai: text(''),
  penyelenggara: textForm(''),
  penyelenggara_name: text('-'),
  /** The accounts that take part. */
  attendList: texts(),
  /** The members who run it. */
  panitia: custom((value) => (Array.isArray(value) ? value.map(String) : [])),
  /** What those who want to take part are asked. */
  formulir: texts(),

  peserta: uraian,
  perlengkapan: uraian,
  sarana_prasarana: uraian,
  anggaran: uraian,
  output: uraian,
  outcomes: uraian,
  benefit: uraian,
  impact: uraian,
  evaluasi: uraian,
})
export type PostKegiatanModel = RecordOf<typeof PostKegiatanModel>
