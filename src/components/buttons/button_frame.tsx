/*
 * Draws a label and an optional icon in a frame, with the colours and the size that the caller
 * picks. The outer `place` takes the touch and the inner `face` is what is seen, so a small button
 * can look lower than the 44 points that a finger gets. A button without `onPressed` counts as
 * off.
 */
import type { ComponentProps } from 'react'
import { type DimensionValue, View } from 'react-native'
import { useNamed } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { whenOff } from '@/platform/off_button'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

export type IconName = ComponentProps<typeof Icon>['name']
export type ButtonProps = {
  label: string
  /** Stands after the label. */
  icon?: IconName
  /**
   * Leaving it out is how a button is switched off; there is no separate flag here.
   */
  onPressed?: () => void
  /** It only leads on or away. */
  isWay?: boolean
  /**
   * Without it a large button asks for the full width and a small one is as wide as its content.
   */
  width?: DimensionValue
}
/**
 * `line` falls back to `fill`, so an edge is visible only where a caller names another colour. The
 * border is there either way, which keeps filled and outlined buttons the same size.
 */
type Props = ButtonProps & { fill?: Tint; line?: Tint; color: Tint; isSmall?: boolean }

/** The shape of every button that has an edge; buttons in a row share it equally. */
export function ButtonFrame({
  label,
  icon,
  onPressed,
  isWay,
  width,
  fill = 'background',
  line = fill,
  color,
  isSmall,
}: Props) {
  const styles = useStyles()
  const { colors } = useTheme()
  const colours = { backgroundColor: tintOf(colors, fill), borderColor: tintOf(colors, line) }
  // The order of the styles counts: `word` comes last, so its `flexShrink: 0` beats the 1 of
  // `place` for a small button without a width.
  return (
    <CustomOnTap
      role="button"
      aria-label={useNamed(label)}
      {...whenOff(!onPressed)}
      onTap={onPressed}
      isWay={isWay}
      style={[styles.place, { width: width ?? (isSmall ? 'auto' : '100%') }, isSmall && !width && styles.word]}
    >
      <View style={[styles.face, isSmall ? styles.small : styles.large, colours]}>
        <AppText variant={isSmall ? 'bodyMedium' : 'labelLarge'} color={color} style={styles.label}>
          {label}
        </AppText>
        {icon && <Icon name={icon} size={Sizes.size20} color={color} />}
      </View>
    </CustomOnTap>
  )
}

/**
 * Large buttons share a row because each asks for all of it and may shrink. In a row of 300
 * without a gap, two ask for 600 and give up 150 each.
 */
const useStyles = themed(() => ({
  place: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
  // In a narrow row, what stands beside it gives way.
  word: { flexShrink: 0 },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizes.size8,
    borderWidth: 1,
  },
  large: { flexGrow: 1, padding: Sizes.size16, borderRadius: 15 },
  small: { minHeight: Sizes.size36, paddingHorizontal: Sizes.size20, borderRadius: Sizes.radiusSmall },
  label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
}))
