import { View } from 'react-native'
import { Fill } from '@/platform/motion'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

type Props = {
  value: number
  max?: number
  color?: Tint
  /** Of what is left, on a ground of its own colour. */
  restColor?: string
  /** Says what it measures to those who do not see it. */
  label?: string
  /** It fills while one looks on. */
  isFilling?: boolean
}

/** How much of something is done. */
export function ProgressBar({ value, max = 100, color = 'primary', restColor, label, isFilling }: Props) {
  const styles = useStyles()
  const tint = tintOf(useTheme().colors, color)
  const look = [styles.done, { backgroundColor: tint }]
  // Nothing of nothing is none, and more than all is all.
  const percent = max > 0 && value > 0 ? Math.min((100 * value) / max, 100) : 0
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={[styles.bar, { backgroundColor: restColor ?? `${tint}40` }]}
    >
      {isFilling ? <Fill percent={percent} style={look} /> : <View style={[look, { width: `${percent}%` }]} />}
    </View>
  )
}

const useStyles = themed(() => ({
  bar: { height: Sizes.size10, borderRadius: Sizes.size10, overflow: 'hidden' },
  done: { height: '100%', borderRadius: Sizes.radiusMedium },
}))
