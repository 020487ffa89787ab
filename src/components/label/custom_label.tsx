/*
 * Draws short white texts on a filled chip, with an optional picture on either side. Both exported
 * labels only choose what stands before and after the text; `Chip` holds the shared look.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Icon } from '@/components/media/icon'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppText } from './app_text'

type Props = { text: string; isTicked?: boolean; showArrow?: boolean }

/**
 * A flag that is off or left out puts nothing in its place, so the text then stands alone. Both
 * icons may show at once.
 */
export const CustomLabel = ({ text, isTicked, showArrow }: Props) => (
  <Chip
    text={text}
    before={isTicked && <Icon name="check" size={Sizes.size15} color="white" />}
    after={showArrow && <Icon name="next" size={Sizes.size15} color="white" />}
  />
)

export const CustomLabelWithImage = ({ text, assetPath }: { text: string; assetPath: string }) => (
  <Chip
    text={text}
    before={
      // As high as the chips beside it.
      <View style={{ marginVertical: -Sizes.size4 }}>
        <CustomSvgAsset assetPath={assetPath} width={Sizes.size24} color="white" />
      </View>
    }
  />
)

function Chip({ text, before, after }: { text: string; before?: ReactNode; after?: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.chip}>
      {before}
      <AppText color="white" style={styles.text}>
        {text}
      </AppText>
      {after}
    </View>
  )
}

/**
 * `alignSelf` keeps the chip as wide as its content instead of stretching it over its parent. A
 * long text stops at the full width, and `flexShrink` makes it wrap there rather than push the
 * icon behind it out.
 */
const useStyles = themed((colors) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: Sizes.size4,
    minHeight: Sizes.size24,
    paddingHorizontal: Sizes.size12,
    paddingVertical: Sizes.size4,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.primary,
  },
  text: { flexShrink: 1, fontWeight: '600' },
}))
