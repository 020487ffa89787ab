import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AssetPicture } from './asset_picture'

/** Stands in place of what a person does not show to the viewer. */
export function LockWidgetPrivacy() {
  const styles = useStyles()
  return (
    <View style={styles.notice}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.privacy} fit="contain" />
      </View>
      <AppText variant="headlineMedium" style={styles.text}>
        Data Ini Bersifat Pribadi
      </AppText>
      <AppText color="inverseSurface" style={styles.text}>
        Hanya pemilik akun yang dapat menampilkan data ini
      </AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  notice: { gap: Sizes.size8, padding: Sizes.size16 },
  picture: { height: Sizes.size120 },
  text: { textAlign: 'center' },
}))
