import { alsoAs, type RecordOf, record, required, text, whole } from '@/state/record'

/** Somebody who belongs to an organisation. */
export const MemberModel = record({
  id: required(whole()),
  photo: text(),
  name: alsoAs(text(), 'nama'),
  gol_vantrel: text('-'),
  jabatan: text(),
  is_active: whole(0),
  /** Only those with an account have one. */
  userId: text(),
  is_pengurus: whole(0),
})
export type MemberModel = RecordOf<typeof MemberModel>
