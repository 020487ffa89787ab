import { useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native'
import { gradient } from './gradient'
import { useScreenSize } from './screen'

const SWEEP = 1500

/** A soft light that passes over what is below it. It has the colour of the page, so that only the blocks show it. */
export function Shimmer({ color }: { color: string }) {
  const { width } = useScreenSize()
  const [passed] = useState(() => new Animated.Value(-1))
  useEffect(() => {
    const once = Animated.timing(passed, { toValue: 1, duration: SWEEP, easing: Easing.linear, useNativeDriver: true })
    const endless = Animated.loop(once)
    let isGone = false
    AccessibilityInfo.isReduceMotionEnabled().then((isCalm) => !isCalm && !isGone && endless.start())
    return () => {
      isGone = true
      endless.stop()
    }
  }, [passed])
  const transform = [{ translateX: Animated.multiply(passed, width) }]
  return <Animated.View style={[StyleSheet.absoluteFill, light(color), { transform }]} />
}

const light = (color: string) => gradient(`linear-gradient(90deg, ${color}00 20%, ${color}99, ${color}00 80%)`)
