/*
 * Draws a round, raised button with an icon, which widens into a pill when its label is to be seen
 * as well. The label is passed to screen readers in both forms.
 */
import type { Ref } from 'react'
import type { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { IconName } from './button_frame'

type Props = {
  /** What it does, for those who cannot see the icon. */
  label: string
  /**
   * Either a name for `Icon` or the path of an SVG asset; `typeof` tells the two apart when
   * drawing.
   */
  icon: IconName | { assetPath: string }
  onPressed: () => void
  /** Shows what it does beside the icon. */
  isExtended?: boolean
  /**
   * Goes to the touchable itself, so a caller can measure or point at the whole button.
   */
  ref?: Ref<View>
}

/** The round button of a page; `Page` places it. */
export function FloatingButton({ label, icon, onPressed, isExtended, ref }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap ref={ref} aria-label={label} onTap={onPressed} style={[styles.circle, isExtended && styles.extended]}>
      {typeof icon === 'string' ? (
        <Icon name={icon} color="white" />
      ) : (
        <CustomSvgAsset {...icon} width={Sizes.size30} color="white" />
      )}
      {isExtended && (
        <AppText variant="labelLarge" color="white">
          {label}
        </AppText>
      )}
    </CustomOnTap>
  )
}

/**
 * `extended` stands after `circle` in the style list, so its `width: 'auto'` wins while height and
 * radius stay. The radius `size28` is half of `size56`, which makes a circle of the square and
 * round ends on the pill. The `33` after the shadow's colour is an opacity of 51 in 255, or 20%.
 */
const useStyles = themed((colors) => ({
  circle: {
    width: Sizes.size56,
    height: Sizes.size56,
    borderRadius: Sizes.size28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
    boxShadow: `0 4px 12px ${colors.black}33`,
  },
  extended: { width: 'auto', flexDirection: 'row', gap: Sizes.size8, paddingHorizontal: Sizes.size20 },
}))
