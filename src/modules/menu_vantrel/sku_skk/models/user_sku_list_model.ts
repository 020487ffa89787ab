import { type RecordOf, record, required, text, whole } from '@/state/record'

const GolVantrel = record({ name: text('-') })

/** A member in the list of those that a leader looks after. */
export const UserSkuListModel = record({
  id: required(whole()),
  nama: text('-'),
  nta_primer: text('-'),
  profilePic: text(''),
  gol_vantrel: GolVantrel.optional(),
  jenis_kelamin: text(),
})
export type UserSkuListModel = RecordOf<typeof UserSkuListModel>
