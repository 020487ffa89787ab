import { alsoAs, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { Pertemuan } from './meet_model'

export const MemberClassModel = record({
  id: required(whole()),
  profile_pic: text(''),
  nama: text('-'),
  nta_primer: alsoAs(text(''), 'nta'),
  jenis_kelamin: text(''),
})
export type MemberClassModel = RecordOf<typeof MemberClassModel>

const kelas = {
  id: required(whole()),
  nama: text(''),
  total_pertemuan: whole(0),
  pertemuan: list(Pertemuan),
}

/** A class of a unit: some of its members, or all, who meet and whose attendance is taken. */
export const ClassModel = record({ ...kelas, total_anggota: whole(0) })
export type ClassModel = RecordOf<typeof ClassModel>

export const DetailClassModel = record({ ...kelas, anggota_kelas: list(MemberClassModel) })
export type DetailClassModel = RecordOf<typeof DetailClassModel>
