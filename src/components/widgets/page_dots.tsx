import { View } from 'react-native'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

type Props = { count: number; index: number; color?: Tint }

/** Which of several pages is in view; nothing when there is only one. */
export function PageDots({ count, index, color = 'onSurface' }: Props) {
  const styles = useStyles()
  const { colors } = useTheme()
  if (count < 2) return null
  return (
    <View role="img" aria-label={`${index + 1} dari ${count}`} style={styles.row}>
      {[...Array(count).keys()].map((page) => (
        <View
          key={page}
          style={[styles.dot, page === index && [styles.current, { backgroundColor: tintOf(colors, color) }]]}
        />
      ))}
    </View>
  )
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: Sizes.size4, height: Sizes.size8 },
  dot: { width: Sizes.size8, borderRadius: 30, backgroundColor: colors.surface },
  current: { width: Sizes.size16 },
}))
