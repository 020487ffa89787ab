import {
  alsoAs,
  custom,
  flag,
  list,
  type RecordOf,
  readAll,
  record,
  required,
  text,
  textForm,
  whole,
} from '@/state/record'

/** An option to choose. Where the back end gives only one of the two, it stands for both. */
export const Pilihan = record({ id: alsoAs(text(''), 'label'), label: alsoAs(text(''), 'id') })
export type Pilihan = RecordOf<typeof Pilihan>

/** One line of an item: a statement, a sentence with a gap, or a question of its own. */
export const Quiz = record({
  id: textForm(),
  soal: text(''),
  kalimat_awal: text(''),
  kalimat_akhir: text(''),
  pertanyaan: text(''),
  judul: text(''),
  pilihan: list(Pilihan),
})
export type Quiz = RecordOf<typeof Quiz>

export const Card = record({ id: whole(), text: text('') })

/** One row of what the member has answered before. */
export const Jawaban = record({ quiz_id: textForm(''), pilihan_id: textForm(''), success: flag() })
export type Jawaban = RecordOf<typeof Jawaban>

export const SubMateri = record({
  id: required(whole()),
  type_soal: text(''),
  soal: text(''),
  judul: text('-'),
  link_video: text(''),
  /** None at all until the item has been answered, be it with nothing. */
  jawaban: custom((value) => (value === undefined ? undefined : readAll(value, Jawaban.fromJson))),
  pilihan: list(Pilihan),
  quiz: list(Quiz),
  description: text(''),
  link_audio: text(''),
  card: list(Card),
})
export type SubMateri = RecordOf<typeof SubMateri>

export const Materi = record({
  id: required(whole()),
  nama: text('-'),
  total_selesai: whole(0),
  total_soal: whole(),
  sub_materi: list(SubMateri),
})
export type Materi = RecordOf<typeof Materi>

/** A module with all that there is to read and answer in it. */
export const DetailMateriModel = record({
  id: required(whole()),
  nama_modul: text(''),
  persentase_modul: whole(0),
  materi: list(Materi),
})
export type DetailMateriModel = RecordOf<typeof DetailMateriModel>

/** What a module is about. */
export const DetailModulModel = record({ id: required(whole()), deskripsi: text('') })

export type UploadJawabanModel = {
  sub_materi: number
  type: string
  jawaban: { quiz_id: string | null; pilihan_id: string }[]
  bahasa: 'id'
}

/** The verdict of the back end. */
export const ResponseJawabanModel = record({ type: text(''), success: flag() })
export type ResponseJawabanModel = RecordOf<typeof ResponseJawabanModel>
