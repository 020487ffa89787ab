import { type RecordOf, record, required, text, whole } from '@/state/record'

const Daerah = record({ id: required(whole()), name: text('') })

/** The member whose card was read, and where they belong. */
export const NewAbsensiModel = record({
  nama: text('-'),
  nta: text('-'),
  golongan: record({ name: text('') }).optional(),
  sekolah: Daerah.optional(),
  kwarran: Daerah.optional(),
  kwarcab: Daerah.optional(),
  kwarda: Daerah.optional(),
  profile_pic: text(),
  /** On the board of which of these bodies the member sits, if `is_pengurus` is 1. */
  tingkatan: text('-'),
  is_pengurus: whole(0),
})
export type NewAbsensiModel = RecordOf<typeof NewAbsensiModel>
