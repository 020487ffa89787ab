import { custom, date, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** A signed address of a photo expires; the one without its signature stays. */
const foto = custom((value) => (typeof value === 'string' ? value.split('?X-Amz-Algorithm')[0] : undefined))

const isi = {
  id: required(whole()),
  skor: whole(),
  /** The activity that it is about; one about the event has none. */
  giat: record({ id: whole(0), nama: text('') }).optional(),
  image: text(''),
  deskripsi: text(''),
  created_at: date(),
}

/** What a participant thinks of an event, in a list of many. */
export const GiatEvaluasiModel = record({
  ...isi,
  peserta: record({ nama: text('-'), foto, kontingen: text('') }).optional(),
  replies: whole(0),
})
export type GiatEvaluasiModel = RecordOf<typeof GiatEvaluasiModel>

/** What an organiser answers. */
export const Reply = record({ id: required(whole()), deskripsi: text(''), created_at: date() })
export type Reply = RecordOf<typeof Reply>

export const GiatDetailEvaluasiModel = record({
  ...isi,
  peserta: record({ id: whole() }).optional(),
  replies: list(Reply),
})
export type GiatDetailEvaluasiModel = RecordOf<typeof GiatDetailEvaluasiModel>
