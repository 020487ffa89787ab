import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

/** A word about a session. It stands out, or stands back. */
export function PrimaryTag1({ text, isFilled = false }: { text: string; isFilled?: boolean }) {
  const styles = useStyles()
  if (!text) return null
  return (
    <AppText color={isFilled ? 'white' : 'onSurfaceVariant'} style={[styles.tag, isFilled && styles.filled]}>
      {text}
    </AppText>
  )
}

/** How many places are taken, of how many. The first may not be known yet. */
export function PrimaryTag2({ count, total }: { count?: number; total: number }) {
  const styles = useStyles()
  const taken = count ?? '-'
  return (
    <AppText accessibilityLabel={`${taken} dari ${total}`} style={styles.tag}>
      <AppText variant="headlineMedium">{taken}</AppText> / {total}
    </AppText>
  )
}

/** The colour of a group, as the back end writes it: RRGGBB, or how opaque it is and then RRGGBB. */
export function hexStringToColor(text = ''): Tint {
  const [, alpha = '', colour] = /^#?([\da-f]{2})?([\da-f]{6})$/i.exec(text) ?? []
  return colour ? `#${colour}${alpha}` : 'surface'
}

export function GroupColour({ color }: { color?: string }) {
  const styles = useStyles()
  const { colors } = useTheme()
  return <View style={[styles.square, { backgroundColor: tintOf(colors, hexStringToColor(color)) }]} />
}

const useStyles = themed((colors) => ({
  tag: {
    flexShrink: 1,
    alignSelf: 'center',
    overflow: 'hidden',
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size10,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.surfaceTint,
  },
  filled: { fontWeight: '600', backgroundColor: colors.primary },
  square: { width: Sizes.size16, height: Sizes.size16, borderRadius: 4 },
}))
