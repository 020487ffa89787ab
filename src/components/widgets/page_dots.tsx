import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

/** More dots than that are wider than a phone. */
const MANY = 24

type Props = { count: number; index: number; color?: Tint }

/** Which of several pages is in view; nothing when there is only one. */
export function PageDots({ count, index, color = 'onSurface' }: Props) {
  const styles = useStyles()
  const { colors } = useTheme()
  if (count < 2) return null
  if (count > MANY)
    return <AppText color={color} style={{ textAlign: 'center' }}>{`${index + 1} dari ${count}`}</AppText>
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
