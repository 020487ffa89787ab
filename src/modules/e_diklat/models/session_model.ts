import { date, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { DateHelper } from '@/utils/date_helper'
import { isOpenAt, keptStatus, spanOf, spanText, spanTextOn, statusAt } from '@/utils/session_time'

const MINUTE = 60_000

/** A day, and two hours of western Indonesia on it. */
type Timed = { tanggal?: Date; jam_mulai?: string; jam_selesai?: string }

const times = { jam_mulai: text(), jam_selesai: text() }

/** A session as the list of a day has it. */
export const SessionModel = record({
  id: required(whole()),
  nama: text('-'),
  jenis_pelatihan: text(''),
  ...times,
  /** 0 is to come, 1 runs, 2 is over. */
  status: whole(0),
  is_ujian: flag(false),
  is_tugas: flag(false),
  is_asesmen: flag(false),
})
export type SessionModel = RecordOf<typeof SessionModel>

const Ujian = record({
  id: required(whole()),
  tanggal: day(),
  ...times,
  /** In minutes. */
  durasi: whole(),
  jumlah_soal: whole(),
  /** Those who took it may see how they did. */
  is_view_hasil: flag(false),
})
export type Ujian = RecordOf<typeof Ujian>

const Tugas = record({ id: required(whole()), tanggal: day(), jam_selesai: text(), total_pengumpulan: whole(0) })
export type Tugas = RecordOf<typeof Tugas>

/** All of a session, and what the signed-in person has to do with it. */
export const DetailSessionModel = record({
  id: required(whole()),
  nama: text('-'),
  tanggal: day(),
  ...times,
  jenis_sesi: text(''),
  ruang: text(''),
  catatan: text(''),
  lampiran: list(required(text())),
  tugas: Tugas.optional(),
  ujian: Ujian.optional(),
  asesmen: flag(false),
  /** The picture of the code with which participants say that they are there. */
  url_qr: text(''),
  status: whole(0),
  is_peserta_asesmen: flag(false),
  is_peserta_evaluasi: flag(false),
  is_peserta_ujian: flag(false),
  is_presensi: flag(false),
  is_admin: flag(false),
  peserta_id: whole(),
})
export type DetailSessionModel = RecordOf<typeof DetailSessionModel>

/** What a participant has handed in for the task of a session. */
export const DetailAssignmentModel = record({ lampiran: list(required(text())), tanggal_pengumpulan: date() })
export type DetailAssignmentModel = RecordOf<typeof DetailAssignmentModel>

export function spanIn({ tanggal, jam_mulai, jam_selesai }: Timed) {
  if (tanggal && jam_mulai && jam_selesai) return spanOf({ tanggal, jam_mulai, jam_selesai })
}

/** The list of a day does not say which day it is. */
export const hoursOf = (session: SessionModel, tanggal: Date) => {
  const span = spanIn({ ...session, tanggal })
  return span ? spanTextOn(tanggal, span) : '-'
}

/** Whether an exam may be begun now. Where nobody has told its hours, the back end says so at the start. */
export function isExamOpen(exam: Ujian, now: Date) {
  const span = spanIn(exam)
  return !span || isOpenAt(span, now)
}

/** The status that a session should have by now. */
export function statusByNow(session: DetailSessionModel, now: Date) {
  const span = spanIn(session)
  return span ? keptStatus(session.status, span, now) : session.status
}

/** Whether the clock alone says that it runs. */
export function isToRun(session: DetailSessionModel, now: Date) {
  const span = spanIn(session)
  return !!span && statusAt(span, now) === 1
}
/** Until then it cannot have begun. */
export const isBeforeItsDay = (session: DetailSessionModel, now: Date) =>
  statusByNow({ ...session, status: 1 }, now) === 0

/** Day and hours on one line, both by the clock of this phone. */
export function timeLineOf(timed: Timed) {
  const span = spanIn(timed)
  const day = DateHelper.dateByDay(span?.start ?? timed.tanggal)
  return span ? `${day} | ${spanText(span)}` : day
}

/** The same for one moment. */
export const momentLineOf = (at?: Date) =>
  at ? `${DateHelper.dateByDayAndHour(at, '|')} ${DateHelper.zoneName(at)}`.trim() : '-'

/** Until when a task should be handed in. */
export const deadlineOf = ({ tanggal, jam_selesai }: Tugas) =>
  tanggal && jam_selesai ? DateHelper.convertDateTimeZone(tanggal, jam_selesai) : undefined

/** Both count to the minute, as people read them. */
export function isAfterDeadline(sentAt: Date, tugas: Tugas) {
  const deadline = deadlineOf(tugas)
  return !!deadline && +sentAt >= +deadline + MINUTE
}
