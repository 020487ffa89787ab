import { useContext, useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, type LayoutRectangle, PanResponder, View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { tapLightly } from '@/platform/haptics'
import { ScrollHostContext } from '@/platform/scroll_area'
import { isHeld, Place } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Row = { id: string | number }
type Props<T> = {
  rows: T[]
  title: (row: T) => string
  /** Hears the new order, and hands it back in `rows` at once. */
  onOrdered: (rows: T[]) => unknown
}

const GAP = 8
const HOLD = 300
const actions = [
  { name: 'up', label: 'Naikkan' },
  { name: 'down', label: 'Turunkan' },
]
/** By action, and by key. */
const steps: Record<string, number> = { up: -1, down: 1, ArrowUp: -1, ArrowDown: 1 }

/** Known by its id: the list may change while a finger holds it. */
type Held = Row & { way: number }

/** How many of the others have their middle above that of the row that is held. */
function placeOf(from: number, way: number, places: LayoutRectangle[]) {
  const middles = places.map(({ y, height }) => y + height / 2)
  const middle = (middles[from] ?? 0) + way
  return middles.filter((other, index) => index !== from && other < middle).length
}

/** Rows in an order of one's own: a long press picks one up. */
export function OrderedRows<T extends Row>({ rows, title, onOrdered }: Props<T>) {
  const styles = useStyles()
  const place = useContext(Place)
  const places = useRef<LayoutRectangle[]>([])
  const [held, setHeld] = useState<Held>()
  const indexOf = (held?: Held) => rows.findIndex(({ id }) => id === held?.id)
  const targetOf = (held: Held) => placeOf(indexOf(held), held.way, places.current.slice(0, rows.length))
  const from = indexOf(held)
  const target = held && targetOf(held)
  const page = useContext(ScrollHostContext)
  const isAnyHeld = !!held
  useEffect(() => {
    if (!isAnyHeld) return
    page?.hold?.(true)
    return () => page?.hold?.(false)
  }, [isAnyHeld, page])

  function put(from: number, to: number) {
    const row = rows[from]
    if (from === to || !row || !rows[to] || isHeld(place)) return
    const ordered = rows.filter((other) => other !== row)
    ordered.splice(to, 0, row)
    onOrdered(ordered)
  }
  const drop = (row: Held) => {
    put(indexOf(row), targetOf(row))
    setHeld(undefined)
  }
  const pick = ({ id }: Row, { nativeEvent }: GestureResponderEvent) => {
    tapLightly()
    const picked = { id, way: 0 }
    Object.assign(now.current, { held: picked, start: nativeEvent.pageY })
    setHeld(picked)
  }

  // The responder is made once, and has to know what holds now.
  const now = useRef({ held, drop, start: 0, isMoving: false })
  Object.assign(now.current, { held, drop })
  /** A quick finger is further than what is drawn, and has moved before anybody listened. */
  const follow = ({ moveY }: { moveY: number }) => {
    const { held: row, start } = now.current
    return row && { ...row, way: moveY - start }
  }
  const end = (finish: () => void) => {
    now.current.isMoving = false
    finish()
  }
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // As long as no row is held, the finger scrolls the page.
      onMoveShouldSetPanResponderCapture: () => !!now.current.held,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        now.current.isMoving = true
      },
      onPanResponderMove: (_, gesture) => setHeld(follow(gesture)),
      onPanResponderRelease: (_, gesture) =>
        end(() => {
          const row = follow(gesture)
          if (row) now.current.drop(row)
        }),
      onPanResponderTerminate: () => end(() => setHeld(undefined)),
    }),
  )
  /** The row itself also hears an end when the finger begins to move it. */
  const letGo = () => setTimeout(() => now.current.isMoving || setHeld(undefined))

  /** The others make room for the row that is held. */
  function shiftOf(index: number) {
    if (!held || target === undefined) return 0
    if (index === from) return held.way
    const room = (places.current[from]?.height ?? 0) + GAP
    if (index > from && index <= target) return -room
    return index < from && index >= target ? room : 0
  }

  return (
    <View role="list" style={styles.rows} {...panHandlers}>
      {rows.map((row, index) => {
        const isHeld = index === from
        const move = (name: string) => put(index, index + (steps[name] ?? 0))
        const onKeyDown = (event: { key: string; preventDefault(): void }) => {
          if (!steps[event.key]) return
          event.preventDefault()
          move(event.key)
        }
        return (
          <View
            key={row.id}
            role="listitem"
            onLayout={({ nativeEvent }) => {
              places.current[index] = nativeEvent.layout
            }}
            style={{ zIndex: isHeld ? 1 : 0, transform: [{ translateY: shiftOf(index) }] }}
          >
            <CustomOnTap
              aria-label={`${index + 1}. ${title(row)}`}
              accessibilityActions={actions}
              onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName)}
              {...{ onKeyDown }}
              onTap={() => {}}
              onLongPress={(event) => pick(row, event)}
              delayLongPress={HOLD}
              onPressOut={letGo}
              style={[styles.row, isHeld && styles.held]}
            >
              <AppText variant="bodyLarge" style={styles.title}>
                {title(row)}
              </AppText>
              <Icon name="sort" size={Sizes.size20} color="inverseSurface" />
            </CustomOnTap>
          </View>
        )
      })}
    </View>
  )
}

const useStyles = themed((colors) => ({
  rows: { gap: GAP },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    gap: Sizes.size12,
    paddingHorizontal: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.outline,
    backgroundColor: colors.background,
    userSelect: 'none',
  },
  held: { borderColor: colors.primary },
  title: { flex: 1, paddingVertical: Sizes.size12 },
}))
