import dayjs from 'dayjs'
import { pickMoment } from '@/platform/date_picker'
import { getTimeNow } from './clock'
import { momentOf } from './date_helper'

const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

type Words = { now: string; units: [seconds: number, word: string][] }
const long: Words = {
  now: 'Baru saja',
  units: [
    [DAY, ' hari '],
    [HOUR, ' jam '],
    [MINUTE, ' menit '],
    [1, ' detik '],
  ],
}
const compact: Words = {
  now: 'now',
  units: [
    [DAY, ' h'],
    [HOUR, ' j'],
    [MINUTE, ' m'],
    [1, ' d'],
  ],
}

/** How long ago something was written. */
const ago = (words: Words) => (written?: Date | string) => {
  if (!written) return ''
  const then = dayjs(written instanceof Date ? written : momentOf(written))
  if (!then.isValid()) return ''
  const now = dayjs(getTimeNow())
  const seconds = now.diff(then, 'second')
  if (seconds < -5) return then.format('HH.mm')
  if (!then.isSame(now, 'year')) return then.format('DD MMM YYYY')
  if (seconds >= 3 * DAY) return then.format('DD MMM')
  const unit = words.units.find(([length]) => seconds >= length)
  return unit ? Math.trunc(seconds / unit[0]) + unit[1] : words.now
}

export type Days = { from: Date; until: Date }
/** The first and the last day that can be picked. */
type Bounds = { start?: Date; end?: Date }

export const DateTimeUtils = {
  getChatTimeText: ago(long),
  getChatTime: ago(compact),
  getTimeNow,
  /** Its hours and minutes are those of western Indonesia, wherever the phone is. */
  getTimeNowGmt7() {
    const now = getTimeNow()
    now.setMinutes(now.getMinutes() + now.getTimezoneOffset() + 7 * 60)
    return now
  },
  /** Answers the day that was picked, or nothing. Phones add the hour that it is. */
  async selectDate({
    initial = new Date(),
    start = new Date(1945, 0, 1),
    end = new Date(2100, 0, 1),
  }: Bounds & { initial?: Date } = {}) {
    const value = new Date(Math.min(Math.max(+initial, +start), +end))
    const day = await pickMoment({ mode: 'date', value, minimumDate: start, maximumDate: end })
    return day && dayjs(day).startOf('day').toDate()
  },
  /** Answers the time that was picked, on the day of `initial`, or nothing. */
  selectTime: (initial = dayjs().startOf('day').toDate()) => pickMoment({ mode: 'time', value: initial }),
}
