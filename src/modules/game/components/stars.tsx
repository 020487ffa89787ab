import { View } from 'react-native'
import { SvgView } from '@/platform/svg_view'
import { themed, useTheme } from '@/utils/theme'
import { STARS } from '../controllers/level_game_controller'

type Props = { achieved: number; total: number; size: number }

/** What share of all was reached, in halves of three stars. Of nothing there are none. */
export function Stars({ achieved, total, size }: Props) {
  const styles = useStyles()
  const { colors } = useTheme()
  const halves = total > 0 ? Math.ceil((2 * STARS * achieved) / total) : 0
  return (
    <View accessible role="img" aria-label={`${halves / 2} dari ${STARS} bintang`} style={styles.row}>
      {Array.from({ length: STARS }, (_, index) => (
        <SvgView
          // biome-ignore lint/suspicious/noArrayIndexKey: stars have nothing but their place
          key={index}
          xml={star(Math.min(1, Math.max(0, halves / 2 - index)), colors.star, `${colors.surface}80`)}
          width={size}
          height={size}
        />
      ))}
    </View>
  )
}

const SHAPE =
  'M12 2.5c.5 0 .9.3 1.1.7l2.4 5 5.5.8c1 .1 1.4 1.4.7 2.1l-4 3.8 1 5.4c.2 1-.9 1.8-1.8 1.3L12 19l-4.900 2.600c-.9.5-2-.3-1.800-1.300l1-5.400-4-3.800c-.7-.7-.3-2 .7-2.100l5.500-.8 2.400-5c.2-.4.6-.7 1.100-.7z'
const star = (share: number, full: string, rest: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill="${rest}" d="${SHAPE}"/><svg width="${24 * share}" height="24" viewBox="0 0 ${24 * share || 1} 24" overflow="hidden"><path fill="${full}" d="${SHAPE}"/></svg></svg>`

const useStyles = themed(() => ({ row: { flexDirection: 'row', justifyContent: 'center' } }))
