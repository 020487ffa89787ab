/*
 * Draws a dashed, tappable area with an icon, an invitation and the size limit. It just reports
 * the tap through onTap: picking a file and checking its size are left to the caller, so maxSizeMb
 * is a number to show and limits nothing here.
 */
import { View } from 'react-native'
import { useNamed } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { text?: string; maxSizeMb: number; onTap: () => void }

/** The empty place for a picture. */
export function UploadBox({ text = 'Pilih gambar dari galeri Anda', maxSizeMb, onTap }: Props) {
  const styles = useStyles()
  // Made once because it is both read on the screen and given to useNamed for the label; 5 gives
  // "Ukuran file maksimum: 5 MB".
  const size = `Ukuran file maksimum: ${maxSizeMb} MB`
  return (
    <CustomOnTap aria-label={useNamed(text, size)} onTap={onTap} style={styles.box}>
      <View style={styles.circle}>
        <Icon name="image" color="primary" size={Sizes.size28} />
      </View>
      <AppText variant="bodyLarge">{text}</AppText>
      <AppText color="surface">{size}</AppText>
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizes.size8,
    minHeight: Sizes.size180,
    padding: Sizes.size16,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.outline,
  },
  circle: { padding: Sizes.size14, borderRadius: Sizes.size50, backgroundColor: colors.onPrimary },
}))
