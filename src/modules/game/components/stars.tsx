import { View } from 'react-native'
import { SvgView } from '@/platform/svg_view'
import { themed, useTheme } from '@/utils/theme'
import { STARS } from '../controllers/level_game_controller'

type Props = { achieved: number; total: number; size: number }

/** Of nothing there are none. */
const halvesOf = (achieved: number, total: number) =>
  total > 0 ? Math.min(2 * STARS, Math.ceil((2 * STARS * achieved) / total)) : 0

export const starsText = (achieved: number, total: number) =>
  `${halvesOf(achieved, total) / 2} dari ${STARS} bintang`.replace('.', ',')

/** What share of all was reached, in halves of three stars. Whoever shows them says so in words. */
export function Stars({ achieved, total, size }: Props) {
  const styles = useStyles()
  const { colors } = useTheme()
  const colorOf = (isFull: boolean) => (isFull ? colors.star : colors.claimed)
  const halves = halvesOf(achieved, total)
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: STARS }, (_, index) => (
        <SvgView
          // biome-ignore lint/suspicious/noArrayIndexKey: stars have nothing but their place
          key={index}
          xml={star(colorOf(halves > 2 * index), colorOf(halves > 2 * index + 1))}
          width={size}
          height={size}
        />
      ))}
    </View>
  )
}

const LEFT = '12,3 12,17 6.4,20.2 7.8,13.9 3,9.6 9.4,8.9'
const RIGHT = '12,3 14.6,8.9 21,9.6 16.2,13.9 17.6,20.2 12,17'
const half = (points: string, fill: string) => `<polygon points="${points}" fill="${fill}"/>`
const star = (left: string, right: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="2 2 20 20">${half(LEFT, left)}${half(RIGHT, right)}</svg>`

/** What the stars are counted by. */
export function Star({ size }: { size: number }) {
  const { star: color } = useTheme().colors
  return <SvgView xml={star(color, color)} width={size} height={size} />
}

const useStyles = themed(() => ({ row: { flexDirection: 'row', justifyContent: 'center' } }))
