// @vitest-environment jsdom
import { afterEach, describe, expect, it, vi } from 'vitest'
import { getTimeNow, hearTime } from '@/utils/clock'
import { DateHelper, formatDateRangeV2, getPostTime2 } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'

// The picker answers with the very moment it was given, hour included, so a test sees what the
// caller makes of it.
vi.mock('@/platform/date_picker', () => ({ pickMoment: async ({ value }: { value: Date }) => value }))

const { TZ } = process.env
/**
 * Sets the zone of the phone and stops its clock. The default is noon in Jakarta, which is 05:00
 * UTC, 14:00 in Jayapura and 01:00 in New York.
 */
const at = (zone: string, now = '2023-08-17T12:00:00+07:00') => {
  process.env.TZ = zone
  vi.useFakeTimers({ now: new Date(now) })
}
afterEach(() => {
  process.env.TZ = TZ
  vi.useRealTimers()
})

// Texts without a zone are meant in Jakarta time, so the results must be the same in zones ahead
// of it and behind it.
describe.each(['Asia/Jakarta', 'Asia/Jayapura', 'America/New_York'])('on a phone in %s', (zone) => {
  it.each([
    ['05-01-2023', '05 Januari 2023'],
    ['05/01/2023', '05 Januari 2023'],
    ['2023-01-05 10:00:00', '05 Januari 2023'],
    ['2023-01-05', '05 Januari 2023'],
    ['05 Agu 2023', '05 Agustus 2023'],
    ['05 Mei 2023', '05 Mei 2023'],
    ['00-00-0000', '-'],
    ['0000-00-00 00:00:00', '-'],
    ['2023--01', '-'],
    ['2023', '-'],
    ['besok', '-'],
    ['-', '-'],
    [undefined, '-'],
  ])('shows the day %s as %s', (text, shown) => {
    at(zone)
    expect(DateHelper.longDateFromString(text)).toBe(shown)
  })

  it('tells how long ago something was written', () => {
    at(zone)
    const { getChatTimeText: long, getChatTime: compact } = DateTimeUtils
    const told = (text: string) => [long(text), compact(text)]
    expect(told('2023-08-17 11:59:59.500')).toEqual(['Baru saja', 'now'])
    // Four seconds in the future still counts as just now and gives no negative age.
    expect(told('2023-08-17 12:00:04')).toEqual(['Baru saja', 'now'])
    expect(told('2023-08-17 11:59:30')).toEqual(['30 detik ', '30 d'])
    // With a zone in the text, that zone counts: 04:58:30 UTC is 11:58:30 in Jakarta, and 90
    // seconds are rounded down to one minute.
    expect(told('2023-08-17T04:58:30Z')).toEqual(['1 menit ', '1 m'])
    expect(told('2023-08-17 09:00:00')).toEqual(['3 jam ', '3 j'])
    expect(told('2023-08-16 10:00:00')).toEqual(['1 hari ', '1 h'])
    // After seven days the date replaces the age, with the year only where it is not the current
    // one.
    expect(long('2023-08-10 12:00:00')).toBe('10 Agu')
    expect(long('2022-08-10 12:00:00')).toBe('10 Agu 2022')
    expect(['', '-', '00-00-0000'].map(long)).toEqual(['', '', ''])
  })

  it('knows the time in western Indonesia', () => {
    at(zone)
    expect(DateHelper.simpleDate24Hour(DateTimeUtils.getTimeNowGmt7())).toBe('17 Agu 2023 12:00')
  })
})

it('shows the times of sessions and posts on the clock of the phone, and those of activities as written', () => {
  at('Asia/Jayapura')
  // Jayapura is two hours ahead of Jakarta, so 23:30 passes midnight and becomes 01:30.
  expect(DateHelper.conertTimeZone('09:05')).toBe('11:05')
  expect(DateHelper.conertTimeZone('23:30:00')).toBe('01:30')
  expect(DateHelper.conertTimeZone('')).toBe('-')
  // The day is taken from the phone's calendar and the hour from Jakarta: 23:30 there is 16:30
  // UTC.
  expect(DateHelper.convertDateTimeZone(new Date(2023, 0, 5), '23:30')).toEqual(new Date('2023-01-05T16:30:00Z'))
  expect(getPostTime2('2023-01-05 23:30:00')).toBe('01.30 - 06 Jan 23')
  // Ten minutes ahead is too far for just now, so the time itself is shown, on the phone's clock.
  expect(DateTimeUtils.getChatTimeText('2023-08-17 12:10:00')).toBe('14.10')
  expect(formatDateRangeV2('2023-01-05 08:00', '2023-01-05T12:00')).toBe('05 Jan 2023 08:00 sd 12:00')
  expect(formatDateRangeV2('2023-01-05 08:00', '2023-01-06 12:00')).toBe('05 Jan 2023, 08:00 sd 06 Jan 2023, 12:00')
  expect(formatDateRangeV2('2023-01-05 08:00', '')).toBe('05 Jan 2023, 08:00')
  // Both ends fall on one Jakarta day, 05:00 UTC being 12:00 there, so the date is written once.
  expect(formatDateRangeV2('05-01-2023 08:00', '2023-01-05T05:00:00Z')).toBe('05 Jan 2023 08:00 sd 12:00')
})

it('answers a day alone, also where the phone picks the hour with it', async () => {
  const [morning, evening] = [new Date(2023, 0, 5, 7), new Date(2023, 0, 5, 21, 30)]
  expect(await DateTimeUtils.selectDate({ initial: evening, start: morning })).toEqual(new Date(2023, 0, 5))
})

it('corrects the clock of the phone by what the back end says', () => {
  at('Asia/Jakarta')
  // The second argument of hearTime is when the question was asked, here a number of seconds
  // before now.
  const hear = (time: string | null, seconds = 0) => hearTime(time, Date.now() - seconds * 1000)
  hear('Thu, 17 Aug 2023 05:10:00 GMT')
  hear(null)
  expect(getTimeNow()).toEqual(new Date('2023-08-17T05:10:00Z'))
  expect(DateTimeUtils.getChatTime('2023-08-17 12:08:00')).toBe('2 m')
  // An answer that was long on its way, or the begun second, puts it back no further.
  hear('Thu, 17 Aug 2023 05:09:56 GMT', 3)
  expect(getTimeNow()).toEqual(new Date('2023-08-17T05:10:00Z'))
  // Five seconds behind is more than the three of the journey and the one begun second explain, so
  // the clock is put back.
  hear('Thu, 17 Aug 2023 05:09:55 GMT', 3)
  expect(getTimeNow()).toEqual(new Date('2023-08-17T05:09:55Z'))
  // The correction outlives a test, so this brings it back to zero.
  hear(new Date().toUTCString())
})
