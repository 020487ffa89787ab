import { date, type RecordOf, record, text, whole } from '@/state/record'

/** A badge for doing something a number of times. `is_tercapai` is 1 once it is reached. */
export const PencapaianLevelModel = record({
  id: whole(),
  nama: text(''),
  gambar: text(),
  deskripsi: text(''),
  is_tercapai: whole(0),
  treshold: whole(0),
  jumlah_tercapai: whole(0),
  tanggal_tercapai: date(),
})
export type PencapaianLevelModel = RecordOf<typeof PencapaianLevelModel>
