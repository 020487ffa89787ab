import { custom, day, flag, type RecordOf, record, required, text, whole } from '@/state/record'

/** One of the person's own events: they take part in it or organise it. */
export const GiatBerandaModel = record({
  id: required(whole()),
  nama: text('-'),
  tanggal_kegiatan: day(),
  tingkatan_kegiatan: text(''),
  /** Only who is said not to take part organises it. */
  is_peserta: flag(true),
})
export type GiatBerandaModel = RecordOf<typeof GiatBerandaModel>

/** An event in which somebody works: the pages of its programme are opened with it. */
export const Acara = record({
  id: required(whole()),
  nama: text(''),
  tingkatan: text(''),
  /** Whether the person organises it. Only the back end says so: what an address claims does not count. */
  isAdmin: custom((): boolean | undefined => undefined),
})
export type Acara = RecordOf<typeof Acara>

export const acaraOf = ({ id, nama, tingkatan_kegiatan, is_peserta }: GiatBerandaModel): Acara => ({
  id,
  nama,
  tingkatan: tingkatan_kegiatan,
  isAdmin: !is_peserta,
})
