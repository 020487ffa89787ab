import { date, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

const person = { id: required(whole()), nama: text('-'), kontingen: text('-') }

/** Somebody who has taken the exam of a session, or rated it. */
export const ParticipantModel = record(person)
export type ParticipantModel = RecordOf<typeof ParticipantModel>

export const PresenceListUserModel = record({
  ...person,
  /** 1 is present. */
  status: whole(),
})
export type PresenceListUserModel = RecordOf<typeof PresenceListUserModel>

export const AssignmentListUserModel = record({
  ...person,
  /** What the task is marked by. */
  pengumpulan_id: whole(),
  tanggal_pengumpulan: date(),
  lampiran: list(required(text())),
  /** 0 as long as nobody has marked it. */
  nilai: whole(),
  is_late: flag(false),
})
export type AssignmentListUserModel = RecordOf<typeof AssignmentListUserModel>

export const PresenceCounts = record({ total_hadir: whole(0), total_peserta: whole(0) })
export type PresenceCounts = RecordOf<typeof PresenceCounts>
export const Counts = record({ total: whole(0), total_peserta: whole(0) })
export type Counts = RecordOf<typeof Counts>
