/*
 * Draws a tinted tile with a level's number and its stars, and reads both out as one label. Stars
 * hides itself from screen readers, so starsText puts the same count into words here, from the
 * same two values.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Stars, starsText } from './stars'

type Props = { level: number | string; totalValue: number; achievedValue: number; onTap?: () => void }

/** A level with the stars that the player has in it. */
export function ItemLevelComponent({ level, totalValue, achievedValue, onTap }: Props) {
  const styles = useStyles()
  // Without onTap the tile is announced as an image, so that no button is promised where a tap
  // does nothing. With 3 of 4 reached, ceil(6 * 3 / 4) gives 5 halves, and the label ends in "2,5
  // dari 3 bintang".
  return (
    <CustomOnTap
      role={onTap ? 'button' : 'img'}
      aria-label={`Level ${level}, ${starsText(achievedValue, totalValue)}`}
      onTap={onTap}
      style={styles.level}
    >
      <AppText>Level</AppText>
      <AppText color="primary" style={styles.number}>
        {level}
      </AppText>
      <View style={styles.stars}>
        <Stars achieved={achievedValue} total={totalValue} size={Sizes.size24} />
      </View>
    </CustomOnTap>
  )
}

/**
 * The 14 behind the primary colour is a hex alpha, 20 of 255 or about 8 percent. It works only
 * while that colour is written as six hex digits.
 */
const useStyles = themed((colors) => ({
  level: {
    alignItems: 'center',
    paddingTop: Sizes.size12,
    paddingHorizontal: Sizes.size8,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: `${colors.primary}14`,
  },
  number: { fontSize: FontSize.size30, fontWeight: '700' },
  // Across the lower edge.
  stars: { marginTop: Sizes.size4, marginBottom: -Sizes.size12 },
}))
