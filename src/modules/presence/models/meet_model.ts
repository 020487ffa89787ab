import { date, day, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { getTimeNow } from '@/utils/clock'
import { keptStatus, type Span, spanOfMeeting, statusAt } from '@/utils/session_time'

const Materi = record({ id: whole(), nama: text('') })

/** A meeting, as all that show one need it. */
const meeting = {
  id: required(whole()),
  tanggal: day(),
  waktu_mulai: date(),
  waktu_selesai: date(),
  /** 1 runs, 2 has ended, 3 has not begun. */
  status: whole(),
  total_lampiran: whole(0),
}

/** A meeting in the record of its class. */
export const Pertemuan = record({ ...meeting, nama: text('-'), ruangan: text('') })
export type Pertemuan = RecordOf<typeof Pertemuan>

const listed = { ...meeting, materi_id: whole(), judul: text(''), tipe_sesi: text(''), materi: Materi.optional() }

/** A meeting in the list of a day or a month. */
export const MeetModel = record(listed)
export type MeetModel = RecordOf<typeof MeetModel>

/** How many came, and why the others did not. */
const Summarise = record({ Hadir: whole(0), Izin: whole(0), Sakit: whole(0), Alpa: whole(0) })

export const DetailMeetModel = record({
  ...listed,
  /** For an online meeting, the link to it. */
  ruangan: text(''),
  catatan: text(''),
  lampiran: list(required(text())),
  summarise: Summarise.optional(),
})
export type DetailMeetModel = RecordOf<typeof DetailMeetModel>

type Timed = Pick<Pertemuan, 'tanggal' | 'waktu_mulai' | 'waktu_selesai'>

/** When it takes place, if its record says so. Some lists leave out the day. */
export function spanIn({ waktu_mulai, waktu_selesai, tanggal = waktu_mulai }: Timed) {
  if (tanggal && waktu_mulai && waktu_selesai) return spanOfMeeting({ tanggal, waktu_mulai, waktu_selesai })
}

export const RUNS = 1
export const ENDED = 2
export const TO_COME = 3
/** In their order, whatever their numbers are. */
const statuses = [TO_COME, RUNS, ENDED]

/** The status of these hours by the clock alone. */
export const statusBy = (span: Span) => statuses[statusAt(span)] as number

export function statusOf(meet: Timed & Pick<Pertemuan, 'status'>, now = getTimeNow()) {
  const span = spanIn(meet)
  return span ? statuses[keptStatus(statuses.indexOf(meet.status ?? TO_COME), span, now)] : meet.status
}
