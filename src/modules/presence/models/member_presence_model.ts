import { type RecordOf, ratherAs, record, required, text, textForm, whole } from '@/state/record'

/** A member of a meeting's class, and whether they came. */
export const MemberPresenceModel = record({
  /** The number of the member: who has not been recorded yet has no other. */
  id: ratherAs(required(whole()), 'anggota_id'),
  profile_pic: text(''),
  nama: text('-'),
  nta: text(''),
  waktu_presensi: text(''),
  /** One of `statusHadir`, or anything else for none. */
  status_hadir: textForm(''),
})
export type MemberPresenceModel = RecordOf<typeof MemberPresenceModel>

export const HADIR = '1'

export const statusHadir = [
  { code: HADIR, text: 'Hadir' },
  { code: '2', text: 'Izin' },
  { code: '3', text: 'Sakit' },
  { code: '4', text: 'Alfa' },
]

/** How often somebody came to the meetings of the own classes. */
export const MemberReportModel = record({ total_pertemuan: whole(0), total_hadir: whole(0) })
export type MemberReportModel = RecordOf<typeof MemberReportModel>
