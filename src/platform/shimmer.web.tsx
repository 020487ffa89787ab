import { StyleSheet, View, type ViewStyle } from 'react-native'
import { gradient } from './gradient'

const isCalm = () => window.matchMedia?.('(prefers-reduced-motion: reduce)')?.matches

export function Shimmer({ color }: { color: string }) {
  if (isCalm()) return null
  const light = gradient(`linear-gradient(90deg, ${color}00 20%, ${color}99, ${color}00 80%)`)
  return <View style={[StyleSheet.absoluteFill, styles.passing, light]} />
}

const styles = StyleSheet.create({
  passing: {
    animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
    animationDuration: '1.5s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
})
