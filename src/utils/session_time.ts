import { useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { getTimeNow } from './clock'
import { DateHelper } from './date_helper'

export type Span = { start: Date; end: Date }

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
const BEFORE = 15 * MINUTE
const AFTER = 10 * MINUTE

/** What ends before it begins goes on past midnight. */
const spanFrom = (start: Date, end: Date): Span => ({ start, end: end < start ? new Date(+end + DAY) : end })

/** The hours of a session are those of western Indonesia. */
export const spanOf = (session: { tanggal: Date; jam_mulai: string; jam_selesai: string }) =>
  spanFrom(
    DateHelper.convertDateTimeZone(session.tanggal, session.jam_mulai),
    DateHelper.convertDateTimeZone(session.tanggal, session.jam_selesai),
  )

/** The moments of a meeting may carry another day: then what the clock of this phone shows at them counts. */
export function spanOfMeeting(meeting: { tanggal: Date; waktu_mulai: Date; waktu_selesai: Date }) {
  const { tanggal: day, waktu_mulai: at } = meeting
  const isOnDay = DateHelper.serverTime(at).startsWith(DateHelper.plainServerDate(day))
  const start = isOnDay
    ? at
    : new Date(day.getFullYear(), day.getMonth(), day.getDate(), at.getHours(), at.getMinutes())
  const length = (+meeting.waktu_selesai - +at) % DAY
  return { start, end: new Date(+start + (length < 0 ? length + DAY : length)) }
}

/** 0 is to come, 1 runs, 2 is over: it runs from 15 minutes before the start to 10 minutes after the end. */
export function statusAt({ start, end }: Span, now = getTimeNow()): 0 | 1 | 2 {
  if (+now > +end + AFTER) return 2
  return +now > +start - BEFORE ? 1 : 0
}

const midnightOf = (at: Date) => new Date(at.getFullYear(), at.getMonth(), at.getDate())

/**
 * The status that it has by now, where `held` is that of its record. What was begun early or ended by hand stays so,
 * unless it has been moved to a later day.
 */
export function keptStatus(held: number, span: Span, now = getTimeNow()) {
  const status = statusAt(span, now)
  return status === 0 && midnightOf(now) < midnightOf(span.start) ? 0 : Math.max(status, held)
}

/** Strictly between start and end, such as the time in which an exam may be begun. */
export const isOpenAt = ({ start, end }: Span, now = getTimeNow()) => now > start && now < end

/** By the clock of this phone, with the name of its zone: "09:00 - 11:00 WITA". */
export function spanText({ start, end }: Span, sign = ':') {
  const hours = [start, end].map((at) => DateHelper.normalTime(at).replace(':', sign)).join(' - ')
  return `${hours} ${DateHelper.zoneName(start)}`.trim()
}

/** The same in what a day has: late in the evening the clock of this phone may show the next one, which is named. */
export function spanTextOn(day: Date, span: Span, sign?: string) {
  const isOnDay = DateHelper.plainServerDate(span.start) === DateHelper.plainServerDate(day)
  return isOnDay ? spanText(span, sign) : `${DateHelper.weekday(span.start)}, ${spanText(span, sign)}`
}

/** Draws the page again each minute, and when the app comes back. */
export function useNow() {
  const [now, setNow] = useState(getTimeNow)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    // A moment into the next minute: at its very beginning nothing has changed yet.
    const wait = (from: Date) => {
      timer = setTimeout(look, MINUTE - (+from % MINUTE) + 50)
    }
    const look = () => {
      clearTimeout(timer)
      const time = getTimeNow()
      setNow(time)
      wait(time)
    }
    wait(getTimeNow())
    const listener = AppState.addEventListener('change', (state) => state === 'active' && look())
    return () => {
      clearTimeout(timer)
      listener.remove()
    }
  }, [])
  return now
}
