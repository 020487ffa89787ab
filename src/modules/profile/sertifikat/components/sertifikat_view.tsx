/*
 * Draws a certificate as framed picture, name and date, the same way in the sheet of the list and
 * in the preview before saving. It takes a model, so JSON has to be converted first.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import type { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export function SertifikatView({ sertifikat }: { sertifikat: SafeFromHarmModel }) {
  const styles = useStyles()
  const { sertifikat_image, nama, tanggal_dicapai } = sertifikat
  return (
    <>
      <View style={styles.frame}>
        <CustomImageNetwork imageUrl={sertifikat_image} fit="contain" />
      </View>
      <AppText role="heading" variant="headlineLarge" style={styles.centred}>
        {nama || '-'}
      </AppText>
      <AppText color="inverseSurface" style={styles.centred}>
        {DateHelper.simpleDate(tanggal_dicapai)}
      </AppText>
    </>
  )
}

/**
 * The ratio fixes the height from the width before the picture has loaded: 300 wide gives 200
 * high. With `contain` the whole certificate stays visible, and the background fills what it
 * leaves free.
 */
const useStyles = themed((colors) => ({
  frame: {
    aspectRatio: 1.5,
    padding: Sizes.size8,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.pureWhite,
  },
  centred: { textAlign: 'center' },
}))
