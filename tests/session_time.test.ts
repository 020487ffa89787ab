/*
 * Checks how dates and hours become spans of time, and which status a moment has against a span.
 * The tests for each zone set TZ first, because Node takes local time from it. One session thus
 * keeps its moments everywhere while the hours shown differ.
 */
import { afterEach, describe, expect, it } from 'vitest'
import { spanOf, spanOfMeeting, spanText, statusAt } from '@/utils/session_time'

const { TZ } = process.env
afterEach(() => {
  process.env.TZ = TZ
})

const late = { jam_mulai: '22:30', jam_selesai: '00:15' }

describe.each([
  ['Asia/Jakarta', '22:30 - 00:15 WIB'],
  ['Asia/Makassar', '23:30 - 01:15 WITA'],
  ['Asia/Jayapura', '00:30 - 02:15 WIT'],
  ['Europe/London', '15:30 - 17:15'],
])('on a phone in %s', (zone, shown) => {
  it('reads the hours of a session as those of western Indonesia, past midnight', () => {
    process.env.TZ = zone
    // The date is local midnight, so it is built after TZ is set. An end before the start falls on
    // the next day: 00:15 WIB on 1 February is 17:15 UTC on 31 January.
    const span = spanOf({ tanggal: new Date(2027, 0, 31), ...late })
    expect(span).toEqual({ start: new Date('2027-01-31T15:30:00Z'), end: new Date('2027-01-31T17:15:00Z') })
    expect(spanText(span)).toBe(shown)
  })

  it('takes the hours of a meeting from the clock, and the day from its date', () => {
    process.env.TZ = zone
    // The day in June must drop out of the result; 22:30 and 00:15 alone are kept.
    const [waktu_mulai, waktu_selesai] = [new Date(2026, 5, 1, 22, 30), new Date(2026, 5, 1, 0, 15)]
    const span = spanOfMeeting({ tanggal: new Date(2027, 0, 31), waktu_mulai, waktu_selesai })
    expect(span).toEqual({ start: new Date(2027, 0, 31, 22, 30), end: new Date(2027, 1, 1, 0, 15) })
  })

  it('leaves the moments of a meeting where they are on its day', () => {
    process.env.TZ = zone
    const span = { start: new Date('2027-01-31T15:30:00Z'), end: new Date('2027-01-31T17:15:00Z') }
    const meeting = { tanggal: new Date(2027, 0, 31), waktu_mulai: span.start, waktu_selesai: span.end }
    expect(spanOfMeeting(meeting)).toEqual(span)
  })
})

// Both limits belong to the status before them: 15 minutes ahead of the start is still 0, and 10
// minutes past the end is still 1.
it.each([
  ['07:45:00', 0],
  ['07:45:01', 1],
  ['09:10:00', 1],
  ['09:10:01', 2],
])('at %s a session from 8 to 9 has the status %i', (time, status) => {
  const span = { start: new Date('2027-01-31T08:00:00Z'), end: new Date('2027-01-31T09:00:00Z') }
  expect(statusAt(span, new Date(`2027-01-31T${time}Z`))).toBe(status)
})
