/*
 * Describes a child's account as a record. Its fields have a fallback value except `gol_id`, whose
 * converter hands on whatever arrives.
 */
import { custom, flag, type RecordOf, record, text, whole } from '@/state/record'

export const ChildUserModel = record({
  jenisKelamin: text(''),
  userId: text(''),
  email: text(''),
  displayName: text(''),
  profilePic: text(''),
  userName: text(''),
  jenisAnggota: text(''),
  isOnline: flag(false),
  count_post: whole(0),
  golVantrel: text('Penggalang'),
  gol_id: custom((value) => value),
})
export type ChildUserModel = RecordOf<typeof ChildUserModel>
