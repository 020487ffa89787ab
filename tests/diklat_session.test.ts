/*
 * Checks the rules for sessions as plain functions, without pages or a back end. A session is
 * built from JSON, and the moment is passed in or written with an offset, so that no test depends
 * on when it runs. From the same models come the status by the clock, the hours in the zone of the
 * phone, the deadline of a task, and the offers that `offersOf` makes to organisers and
 * participants. Tests that set a zone rely on the afterEach to put the former one back.
 */
import { afterEach, describe, expect, it } from 'vitest'
import { offersOf } from '@/modules/e_diklat/controllers/session_offers'
import {
  DetailSessionModel,
  hoursOf,
  isAfterDeadline,
  SessionModel,
  statusByNow,
} from '@/modules/e_diklat/models/session_model'

const { TZ } = process.env
afterEach(() => {
  process.env.TZ = TZ
})

/**
 * A session from 08:00 to 10:00 with an exam and an assessment. `given` is spread last, so a test
 * can replace any field, also with null.
 */
const sesi = (given: object = {}) =>
  DetailSessionModel.fromJson({
    id: 1,
    tanggal: '2027-01-31',
    jam_mulai: '08:00',
    jam_selesai: '10:00',
    ujian: { id: 7 },
    asesmen: true,
    ...given,
  })

describe('the status of a session by the clock', () => {
  // The times lie closely around the limits: 16 minutes before the start is too early and 14 are
  // enough, and 11 minutes after the end it is over.
  it.each([
    ['07:44', 0, 0],
    ['07:46', 0, 1],
    ['10:11', 1, 2],
    // What was done by hand stays.
    ['07:30', 1, 1],
    ['09:00', 2, 2],
  ])('at %s a session with status %i has status %i', (time, status, expected) => {
    expect(statusByNow(sesi({ status }), new Date(`2027-01-31T${time}:00+07:00`))).toBe(expected)
  })

  it('begins anew for a session that was moved to a later day, and leaves one without hours alone', () => {
    // The phone is two hours ahead of the offset in the times below. The 30th at 09:00 is 11:00
    // there, still the day before the session, so an ended one goes back to 0.
    process.env.TZ = 'Asia/Jayapura'
    expect(statusByNow(sesi({ status: 2 }), new Date('2027-01-30T09:00:00+07:00'))).toBe(0)
    expect(statusByNow(sesi({ status: 1, jam_mulai: null }), new Date('2027-01-30T09:00:00+07:00'))).toBe(1)
  })
})

it.each([
  // Begun on a day before, it would be set back at once.
  ['30T09:00', 0, 'Mulai Sesi', undefined, undefined],
  ['31T07:00', 0, 'Mulai Sesi', 'status', undefined],
  ['31T09:00', 1, 'Akhiri Sesi', 'status', undefined],
  // It may have been moved since it ended, or ended by mistake.
  ['31T09:00', 2, 'Evaluasi', '/eval-detail-page', 'Mulai Sesi'],
  ['31T11:00', 2, 'Evaluasi', '/eval-detail-page', undefined],
])('offers at %s to those who run a session with status %i: %s', (time, status, label, does, again) => {
  const now = new Date(`2027-01-${time}:00+07:00`)
  const offers = offersOf(sesi({ status, is_admin: true }), { now })
  // An offer whose `does` is undefined is shown but leads nowhere. toEqual treats such a field
  // like a missing one.
  expect([offers.sesi, offers.mulaiLagi?.label]).toEqual([{ label, does }, again])
})

it('names the day of a session that the phone shows on the next one', () => {
  process.env.TZ = 'Asia/Makassar'
  const hours = (jam_mulai: string) =>
    hoursOf(SessionModel.fromJson({ id: 1, jam_mulai, jam_selesai: '23:50' }), new Date(2027, 0, 2))
  // Makassar is one hour ahead, so 22:50 becomes 23:50 on the same day, while 23:10 becomes 00:10
  // on the next. The 2nd is a Saturday, hence 'Minggu'.
  expect(hours('22:50')).toBe('23:50 - 00:50 WITA')
  expect(hours('23:10')).toBe('Minggu, 00:10 - 00:50 WITA')
})

it('counts a task as late from the minute after its deadline', () => {
  const tugas = { id: 1, tanggal: new Date(2027, 0, 31), jam_selesai: '10:02', total_pengumpulan: 0 }
  const isLate = (time: string) => isAfterDeadline(new Date(`2027-01-31T${time}+07:00`), tugas)
  // The minute of the deadline still counts in full: 10:02:59 is in time, 10:03:00 is not.
  expect([isLate('10:02:59'), isLate('10:03:00')]).toEqual([false, true])
})

describe('what participants are offered', () => {
  it.each([
    ['scanning while it runs', { status: 1 }, 'presensi', '/member-scan-presence-page'],
    ['no scanning once they are present', { status: 1, is_presensi: true }, 'presensi', undefined],
    ['the evaluation after the end', { status: 2 }, 'sesi', '/eval-user-page'],
    ['no second evaluation', { status: 2, is_peserta_evaluasi: true }, 'sesi', undefined],
    ['no evaluation before', { status: 1 }, 'sesi', undefined],
    ['no second assessment', { is_peserta_asesmen: true }, 'asesmen', undefined],
    ['no result that is hidden', { is_peserta_ujian: true }, 'ujian', undefined],
    [
      'their result once it is shown',
      { is_peserta_ujian: true, peserta_id: 3, ujian: { id: 7, is_view_hasil: true } },
      'ujian',
      '/exam-user-detail-page',
    ],
  ] as const)('%s', (_, given, kind, does) => {
    // The exam is open for every row, so a missing way into it comes from the session itself. An
    // offer that does not exist passes as undefined too.
    expect(offersOf(sesi(given), { isExamOpen: true })[kind]?.does).toBe(does)
  })

  it.each([
    ['closed', false, undefined, 'Mulai Ujian', undefined],
    ['open', true, undefined, 'Mulai Ujian', 'mulai'],
    ['closed, but begun', false, { isBegun: true, isToBeSent: false }, 'Mulai Ujian', 'mulai'],
    ['handed in without a connection', true, { isBegun: true, isToBeSent: true }, 'Kirim Jawaban', 'kirim'],
  ] as const)('an exam that is %s', (_, isExamOpen, begun, label, does) => {
    // Stays undefined where nothing was begun, and is otherwise completed with questions that have
    // been loaded.
    const known = begun && { ...begun, hasQuestions: true }
    expect(offersOf(sesi(), { isExamOpen, begun: known }).ujian).toEqual({ label, does })
  })

  it('no way back into an exam that was begun here in vain, and taken on another phone', () => {
    // Begun here, but without any questions, so there is nothing to go back to. What the back end
    // says about the participant then decides.
    const begun = { isBegun: true, isToBeSent: false, hasQuestions: false }
    expect(offersOf(sesi({ is_peserta_ujian: true }), { begun }).ujian).toEqual({ label: 'Ujian Selesai' })
  })
})
