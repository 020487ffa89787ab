import { type ReactNode, useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, Easing, type ViewProps } from 'react-native'
import { delayOf, FILLS_IN, TURN_LASTS } from './pace'

export type AppearProps = ViewProps & {
  isShown?: boolean
  /** Comes up from the edge of the screen as well. */
  isRising?: boolean
  /** Opens out to its size as well. */
  isGrowing?: boolean
  /** The place in a row of things that come slowly, one after the other. */
  turn?: number
}
export type FillProps = ViewProps & { percent: number }
export const APPEARS_IN = 200
const RISE = 300
const GROWS_IN = 300
const SMALL = 0.8

/** Whoever asked the phone for less motion gets none. */
export let isStill = false
AccessibilityInfo.isReduceMotionEnabled().then((isOn) => {
  isStill = isOn
})

/** Fades in, and out once it is no longer shown. */
export function Appear({ isShown = true, isRising = false, isGrowing = false, turn, style, ...rest }: AppearProps) {
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const easing = Easing.out(Easing.cubic)
    const lasts = turn === undefined ? APPEARS_IN : TURN_LASTS
    const duration = isStill ? 0 : isGrowing ? GROWS_IN : lasts
    const delay = isStill ? 0 : delayOf(turn)
    Animated.timing(shown, { toValue: isShown ? 1 : 0, duration, delay, easing, useNativeDriver: true }).start()
  }, [shown, isShown, isGrowing, turn])
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [isRising ? RISE : 0, 0] })
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [isGrowing ? SMALL : 1, 1] })
  return <Animated.View {...rest} style={[style, { opacity: shown, transform: [{ translateY }, { scale }] }]} />
}

/** Grows from nothing to this part of its place. */
export function Fill({ percent, style, ...rest }: FillProps) {
  const [filled] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const duration = isStill ? 0 : FILLS_IN
    Animated.timing(filled, { toValue: percent, duration, useNativeDriver: false }).start()
  }, [filled, percent])
  const width = filled.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] })
  return <Animated.View {...rest} style={[style, { width }]} />
}

const motions = {
  turn: { duration: 2000, property: 'rotate', outputRange: ['0deg', '180deg', '360deg'] },
  pulse: { duration: 6000, property: 'scale', outputRange: [1, 1.08, 1] },
  glow: { duration: 2000, property: 'scale', outputRange: [0.7, 1.3, 0.7] },
  bounce: { duration: 5000, property: 'translateY', outputRange: [0, -8, 0] },
}
export type EndlessProps = { motion: keyof typeof motions; children: ReactNode }

/** Moves for as long as it is there. */
export function Endless({ motion, children }: EndlessProps) {
  const { duration, property, outputRange } = motions[motion]
  const [passed] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isStill) return
    const once = Animated.timing(passed, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true })
    const endless = Animated.loop(once)
    endless.start()
    return () => endless.stop()
  }, [passed, duration])
  const moved = passed.interpolate({ inputRange: [0, 0.5, 1], outputRange: outputRange as number[] })
  return (
    <Animated.View style={{ transform: [{ [property]: moved } as { scale: typeof moved }] }}>{children}</Animated.View>
  )
}
