/*
 * Notes where a touch starts, takes the gesture over once it moves down, and hands out the
 * distance for the caller to draw.
 */
import { useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

const MEANT = 8
const FAR = 60

/** Lets a finger pull something down: far enough, and it goes, unless `onAway` answers false. */
export function usePullDown(onAway?: () => unknown) {
  const [pulled, setPulled] = useState(0)
  const from = useRef(0)
  const distance = ({ nativeEvent }: GestureResponderEvent) => Math.max(0, nativeEvent.pageY - from.current)
  if (!onAway) return { pulled }
  const handle = {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      from.current = nativeEvent.pageY
      // Refusing here leaves taps to the children; only the move handler claims the touch.
      return false
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => distance(event) > MEANT,
    onResponderMove: (event: GestureResponderEvent) => setPulled(distance(event)),
    onResponderRelease: async (event: GestureResponderEvent) => {
      // From 100 to 150 springs back without asking; to 170 calls `onAway`, and `pulled` stays
      // unless that gives false.
      if (distance(event) <= FAR || (await onAway()) === false) setPulled(0)
    },
    onResponderTerminate: () => setPulled(0),
  }
  return { pulled, handle }
}
