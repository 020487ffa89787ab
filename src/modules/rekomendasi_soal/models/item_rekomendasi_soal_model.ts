import { alsoAs, list, type RecordOf, ratherAs, record, required, text, textForm, whole } from '@/state/record'

const RekomendasiSoal = record({ pernyataan_soal: text(''), jawaban_soal: text('') })
export type RekomendasiSoal = RecordOf<typeof RekomendasiSoal>

const id = ratherAs(text(''), '_id')

/** Questions that a member proposes for a quiz. */
export const ItemRekomendasiSoalModel = record({
  id: alsoAs(required(text()), '_id'),
  /** Changes go by this one. */
  _id: alsoAs(required(text()), 'id'),
  created_at: text(),
  total_point_accepted: textForm('0'),
  /** How many of the questions were taken. */
  rekomendasi_soal_count: whole(0),
  /** Of the age group. */
  tingkatan_id: textForm(''),
  golongan: record({ name: text('') }).optional(),
  /** The subject. */
  kategori: record({ id, description: text('') }).optional(),
  /** The quiz. */
  game_header: record({ id: alsoAs(textForm(''), '_id'), title: text('') }).optional(),
  rekomendasi_soal: list(RekomendasiSoal),
})
export type ItemRekomendasiSoalModel = RecordOf<typeof ItemRekomendasiSoalModel>
