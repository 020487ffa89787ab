/*
 * Draws the outcome of a course, centred, and a separate note about where the certificate is
 * found. Both take their styles from the one set at the end, and neither holds state: the caller
 * decides between passed and not passed.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { lulus: boolean; title?: string }

/** Whether a course was passed, in a picture and a few words. */
export function Hasil({ lulus, title = lulus ? 'Selamat! Anda Lulus Kursus' : 'Kursus Belum Lulus' }: Props) {
  // The default title is worked out from lulus, which therefore has to stand before it in the
  // parameters. It applies only when title is undefined, so an empty string stays empty.
  const styles = useStyles()
  return (
    <View style={styles.result}>
      <View style={styles.picture}>
        <AssetPicture assetPath={lulus ? DirectoryAsset.success : DirectoryAsset.close} fit="contain" />
      </View>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
    </View>
  )
}

export const NoteSertifikat = () => (
  <AppText variant="headlineMedium" color="tertiary" numberOfLines={2} style={useStyles().note}>
    Sertifikat dapat diakses kembali di Sertifikat Saya
  </AppText>
)

const useStyles = themed(() => ({
  result: { alignItems: 'center', gap: Sizes.size16 },
  picture: { width: Sizes.size100, height: Sizes.size100 },
  title: { fontSize: FontSize.size20, fontWeight: '600', textAlign: 'center' },
  note: { textAlign: 'center' },
}))
