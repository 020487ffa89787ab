/*
 * Asks where something is to be shared, in a bottom sheet with one button for each target. The
 * table of targets gives the type, the labels and the pictures at once. A tap hands the chosen
 * name to the sheet's close function, and acting on it is left to whoever opened the sheet.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The phone's own sheet leads to any of the last three. */
const targets = {
  Postingan: DirectoryAsset.feed,
  'WhatsApp Stories': DirectoryAsset.whatsapp,
  'Instagram Stories': DirectoryAsset.instagram,
  'Facebook Stories': DirectoryAsset.facebook,
}
/**
 * The keys are both the text on screen and the value handed back, so rewording a label also
 * changes what callers have to compare with.
 */
type Target = keyof typeof targets

export const showShareSheet = () =>
  showCustomBottomSheet<Target>((close) => <ShareSheet onChosen={close} />, { title: 'Bagikan ke' })

/**
 * Object.keys returns plain strings, hence the cast. Buttons appear in the order in which the
 * table lists them.
 */
function ShareSheet({ onChosen }: { onChosen: (target: Target) => void }) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      {(Object.keys(targets) as Target[]).map((target) => (
        <CustomOnTap key={target} onTap={() => onChosen(target)} style={styles.target}>
          <View style={styles.circle}>
            <CustomSvgAsset assetPath={targets[target]} width={Sizes.size24} />
          </View>
          <AppText numberOfLines={2} style={styles.label}>
            {target}
          </AppText>
        </CustomOnTap>
      ))}
    </View>
  )
}

const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  target: { alignItems: 'center', gap: Sizes.size8 },
  circle: {
    width: Sizes.size56,
    height: Sizes.size56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.size56,
    backgroundColor: colors.plainFill,
  },
  label: { width: Sizes.size76, textAlign: 'center' },
}))
