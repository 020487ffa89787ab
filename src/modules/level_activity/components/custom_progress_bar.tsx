import { View } from 'react-native'
import { ProgressBar } from '@/components/label/progress_bar'
import { SvgView } from '@/platform/svg_view'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { tones } from '@/utils/tones'

type Props = { value: number; min: number; max: number; color: `#${string}`; restColor: string; label: string }

/** How far somebody has come between two bounds, with a star where they stand. */
export function CustomProgressBar({ value, min, max, color, restColor, label }: Props) {
  const styles = useStyles()
  const share = max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
  return (
    <View style={styles.place}>
      <ProgressBar value={share} max={1} color={color} restColor={restColor} label={label} />
      <View style={[styles.star, { left: `${share * 100}%` }]}>
        <SvgView xml={star(color)} width={Sizes.size30} height={Sizes.size30} />
      </View>
    </View>
  )
}

/** Five points, straight up the first, with the inner ones less than half as far out. */
function outline(radius: number) {
  const points = Array.from({ length: 10 }, (_, index) => {
    const angle = (index * Math.PI) / 5 - Math.PI / 2
    const out = index % 2 ? radius / 2.2 : radius
    return `${(Math.cos(angle) * out).toFixed(2)},${(Math.sin(angle) * out).toFixed(2)}`
  })
  return points.join(' ')
}
const star = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-15 -15 30 30"><polygon fill="${tones.pureWhite}" points="${outline(15)}"/><polygon fill="${color}" points="${outline(10)}"/></svg>`

const useStyles = themed(() => ({
  // Half of the star stands out at either end.
  place: { height: Sizes.size30, justifyContent: 'center', marginHorizontal: Sizes.size15 },
  star: { position: 'absolute', top: 0, marginLeft: -Sizes.size15 },
}))
