/*
 * Turns a raw certificate record into typed numbers, texts, dates and flags; the type is drawn
 * from the reader, so both change together.
 */
import { date, flag, type RecordOf, record, text, whole } from '@/state/record'

/** A certificate of the safeguarding course. */
export const SafeFromHarmModel = record({
  id: whole(),
  nama: text(),
  kategori: text(),
  foto: text(),
  createdAt: date(),
  jumlah_modul: whole(),
  total_question: whole(),
  sertifikat_url: text(),
  sertifikat_image: text(),
  tanggal_dicapai: date(),
  is_expired: flag(),
  is_claim: flag(),
})
export type SafeFromHarmModel = RecordOf<typeof SafeFromHarmModel>
