import { type ReactNode, useRef, useState } from 'react'
import { type GestureResponderEvent, type NativeTouchEvent, View, type ViewStyle } from 'react-native'

type Props = { width: number; height: number; onZoomed: (isZoomed: boolean) => void; children: ReactNode }

const MOST = 2.5
const LEAST = 0.8
const whole = { scale: 1, x: 0, y: 0 }
const between = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value))

/** The middle of the fingers, and how far apart they are. */
function gripOf(touches: NativeTouchEvent[]) {
  const [one, other = one] = touches as [NativeTouchEvent, NativeTouchEvent?]
  return {
    fingers: touches.length,
    x: (one.pageX + other.pageX) / 2,
    y: (one.pageY + other.pageY) / 2,
    spread: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) || 1,
  }
}

/** Fills the screen. Two fingers enlarge what it holds, then one moves it about. */
export function ZoomView({ width, height, onZoomed, children }: Props) {
  const [view, setView] = useState(whole)
  const start = useRef<ReturnType<typeof gripOf> & { view: typeof whole }>(undefined)

  const show = (next: typeof whole) => {
    setView(next)
    onZoomed(next.scale > 1)
  }
  const isMeant = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length > 1 || view.scale > 1
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    const grip = gripOf(nativeEvent.touches)
    if (start.current?.fingers !== grip.fingers) start.current = { ...grip, view }
    const from = start.current
    const scale = between((from.view.scale * grip.spread) / from.spread, LEAST, MOST)
    // What was under the fingers stays under them, up to the edges.
    const moved = (axis: 'x' | 'y', side: number) => {
      const held = (from[axis] - side / 2 - from.view[axis]) / from.view.scale
      const room = Math.max(0, ((scale - 1) * side) / 2)
      return between(grip[axis] - side / 2 - held * scale, -room, room)
    }
    show({ scale, x: moved('x', width), y: moved('y', height) })
  }
  const release = () => {
    start.current = undefined
    if (view.scale < 1) show(whole)
  }

  const { scale, x, y } = view
  return (
    <View
      onStartShouldSetResponderCapture={isMeant}
      onMoveShouldSetResponderCapture={isMeant}
      onResponderTerminationRequest={() => false}
      onResponderMove={move}
      onResponderRelease={release}
      style={[{ width, height, overflow: 'hidden' }, scale > 1 ? still : swiping]}
    >
      <View style={{ transform: [{ translateX: x }, { translateY: y }, { scale }] }}>{children}</View>
    </View>
  )
}

/** What the browser may still do by itself with the fingers. */
const still = { touchAction: 'none' } as ViewStyle
const swiping = { touchAction: 'pan-x' } as ViewStyle
