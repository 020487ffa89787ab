/*
 * Shows one week or month as a grid of seven columns and reports the day that is tapped. `from`,
 * the first day in sight, decides what the grid holds: daysOf derives the days from it, arrows and
 * swipes shift it through `move`, and a newly chosen day sets it again. The chosen day belongs to
 * the parent, which hears of it through onDay and must hand it back as `day` for it to be marked.
 * Days are matched with `counts` and the chosen day by their plainServerDate string, since two
 * Date objects are never equal.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Span = 'week' | 'month'
type Props = {
  span: Span
  /** The chosen day. It is in sight at first, and whenever it changes. */
  day?: Date
  /** How many sessions there are, by the day as `DateHelper.plainServerDate` writes it. */
  counts?: Record<string, number>
  /** What they are called. */
  counted?: string
  onDay: (day: Date) => void
  /** Another week or month is in sight, which begins with this day. */
  onMoved?: (from: Date) => void
  /** Draws the name of the month in sight, where more than the name is wanted. */
  month?: (name: string) => ReactNode
  /** Names the month without its year. */
  isYearless?: boolean
}

/**
 * In the order of weekdayOf: Sunday is 0 for getDay(), and (0 + 6) % 7 = 6 puts it last.
 */
const weekdays = ['Sen', 'Sel', 'Rab', 'Kam', 'Jum', 'Sab', 'Min']
/** Weeks begin on Monday. */
const weekdayOf = (day: Date) => (day.getDay() + 6) % 7
/**
 * Counts calendar days and not milliseconds, so a change of the clocks can't shift the date. The
 * constructor carries what overflows: 31 January plus 1 becomes 1 February, and negative counts go
 * back likewise. The time of day is dropped.
 */
const dayAfter = (day: Date, count: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + count)
const spans = {
  week: {
    startOf: (day: Date) => dayAfter(day, -weekdayOf(day)),
    after: (from: Date, count: number) => dayAfter(from, 7 * count),
  },
  month: {
    startOf: (day: Date) => new Date(day.getFullYear(), day.getMonth(), 1),
    // Landing on day 1 keeps a step from spilling over, as 31 January plus one month would into
    // March.
    after: (from: Date, count: number) => new Date(from.getFullYear(), from.getMonth() + count, 1),
  },
}

function daysOf(span: Span, from: Date) {
  const days = [from]
  const end = spans[span].after(from, 1)
  // `end` is the first day of the next span and stays out: a week from the 1st stops before the
  // 8th.
  for (let day = dayAfter(from, 1); day < end; day = dayAfter(day, 1)) days.push(day)
  return days
}

/** The days of a week or a month, to choose one of. Arrows and swipes lead to others. */
export function SessionCalendar({
  span,
  day,
  counts = {},
  counted = 'kegiatan',
  onDay,
  onMoved,
  month,
  isYearless,
}: Props) {
  const styles = useStyles()
  const { startOf, after } = spans[span]
  const [from, setFrom] = useState(() => startOf(day ?? DateTimeUtils.getTimeNowGmt7()))
  const chosen = day && DateHelper.plainServerDate(day)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same day comes as a new date each time
  useEffect(() => {
    // Runs when another day is chosen, so leafing away from the chosen day lasts until then.
    // onMoved is not called here, only from `move`.
    if (day) setFrom(startOf(day))
  }, [chosen])
  const move = (count: number) => {
    const next = after(from, count)
    setFrom(next)
    onMoved?.(next)
  }
  const days = daysOf(span, from).map((day) => ({ day, date: DateHelper.plainServerDate(day) }))
  const nameOf = isYearless ? DateHelper.month : DateHelper.dateByMonthYear
  // A week can touch two months. The chosen day names the month if it is in sight, otherwise the
  // first day does: in the week from Monday 29 April, choosing 2 May shows May.
  const monthName = nameOf(days.find(({ date }) => date === chosen)?.day ?? from)
  return (
    <View {...useSwipe(move)}>
      <View style={styles.head}>
        <IconButton icon="back" size={Sizes.size20} label="Sebelumnya" onTap={() => move(-1)} />
        {month?.(monthName) ?? (
          <AppText role="heading" variant="headlineLarge">
            {monthName}
          </AppText>
        )}
        <IconButton icon="next" size={Sizes.size20} label="Berikutnya" onTap={() => move(1)} />
      </View>
      <View style={styles.days}>
        {weekdays.map((name) => (
          <AppText key={name} color="inverseSurface" style={[styles.cell, styles.weekday]}>
            {name}
          </AppText>
        ))}
        {days.map(({ day, date }, index) => {
          // Only the first day is pushed to its column, and the others wrap after it. A month that
          // begins on a Thursday has a gap of 3, so a margin of about 42.9%; a week begins on
          // Monday and has none.
          const gap = index ? 0 : weekdayOf(day)
          return (
            <View key={date} style={[styles.cell, { marginLeft: `${(gap * 100) / 7}%` }]}>
              <Day
                day={day}
                isChosen={date === chosen}
                count={counts[date]}
                counted={counted}
                onTap={() => onDay(day)}
              />
            </View>
          )
        })}
      </View>
    </View>
  )
}

type DayProps = { day: Date; isChosen: boolean; count?: number; counted: string; onTap: () => void }

function Day({ day, isChosen, count, counted, onTap }: DayProps) {
  const styles = useStyles()
  // toDateString leaves out the time, so the midnight of a cell can equal the present moment.
  const isToday = day.toDateString() === DateTimeUtils.getTimeNowGmt7().toDateString()
  const color = isChosen ? 'white' : isToday ? 'primary' : 'onSurface'
  return (
    <CustomOnTap
      aria-label={DateHelper.dateByDay(day) + (count ? `, ${count} ${counted}` : '')}
      aria-selected={isChosen}
      onTap={onTap}
      style={styles.day}
    >
      <View style={[styles.disc, isChosen && styles.chosen]}>
        <AppText variant={isChosen || isToday ? 'headlineMedium' : 'bodyLarge'} color={color}>
          {day.getDate()}
        </AppText>
      </View>
      {!!count && (
        <View style={styles.badge}>
          <AppText variant="labelSmall" color="primary" style={styles.count}>
            {count}
          </AppText>
        </View>
      )}
    </CustomOnTap>
  )
}

const SWIPE = 40

/** A finger that moves to the left brings what comes later. */
function useSwipe(move: (count: number) => void) {
  const from = useRef({ x: 0, y: 0 })
  const way = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - from.current.x
  return {
    // Only notes where the finger came down. Returning false leaves the touch to the days and
    // arrows, so taps still work.
    onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
      from.current = { x, y }
      return false
    },
    // Takes over once the finger moves clearly sideways: with 10 up or down, 28 is not enough but
    // 29 is. Taps and vertical scrolling are left alone.
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
      Math.abs(way(event)) > 2 * Math.abs(event.nativeEvent.pageY - from.current.y) + 8,
    onResponderRelease(event: GestureResponderEvent) {
      // However far the finger went, one release moves one span: -60 gives move(1), and 40 or less
      // does nothing.
      if (Math.abs(way(event)) > SWIPE) move(way(event) < 0 ? 1 : -1)
    },
  }
}

const useStyles = themed((colors) => ({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%` },
  weekday: { paddingVertical: Sizes.size8, textAlign: 'center', textTransform: 'uppercase' },
  day: { height: 52, alignItems: 'center' },
  disc: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  chosen: { backgroundColor: colors.primary },
  badge: {
    position: 'absolute',
    bottom: 2,
    minWidth: 18,
    alignItems: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: colors.onPrimary,
  },
  count: { fontWeight: '700' },
}))
