import { type RecordOf, record, required, text, whole } from '@/state/record'

/** An office in an organisation, and who holds it for one period. */
export const SusunanPengurus = record({
  id: required(whole()),
  /** Not everybody is in the register of members, and not every member has an account. */
  anggota_id: whole(),
  userId: text(),
  no_urut: text(''),
  jabatan: text(''),
  nama: text(''),
  photo: text(),
  is_active: whole(0),
})
export type SusunanPengurus = RecordOf<typeof SusunanPengurus>
