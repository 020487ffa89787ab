import { decimal, list, type RecordOf, record, required, text, whole } from '@/state/record'

const Pilihan = record({ id: required(whole()), text: text('') })

/** A question of an exam. Those with options and the essays are numbered apart. */
const Isian = record({ image: text(), id: required(whole()), soal: text(''), pilihan: list(Pilihan) })
export type Isian = RecordOf<typeof Isian>

export const ExamListModel = record({ pg: list(Isian), isian: list(Isian) })
export type ExamListModel = RecordOf<typeof ExamListModel>

const answered = {
  image: text(),
  id: required(whole()),
  soal: text(''),
  /** What the answer is marked by. */
  jawaban_id: whole(),
  nilai: whole(),
}
const PgHasil = record({ ...answered, pilihan: list(Pilihan), jawaban_benar: whole(), jawaban_peserta: whole() })
const IsianHasil = record({ ...answered, jawaban_peserta: text('') })

/** The answers of a participant with their marks. */
export const DetailResultExamModel = record({ nilai: decimal(), pg: list(PgHasil), isian: list(IsianHasil) })
export type DetailResultExamModel = RecordOf<typeof DetailResultExamModel>
export type PgHasil = RecordOf<typeof PgHasil>
export type IsianHasil = RecordOf<typeof IsianHasil>
