/*
 * Fills a page with a picture and a sentence of refusal. It checks no permission itself; whoever
 * draws it has already decided that.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AssetPicture } from './asset_picture'

/** Stands in place of a page that the account may not see. */
export function CustomDenyAccess() {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.privacy} fit="contain" />
      </View>
      <AppText variant="headlineLarge" color="inverseSurface" style={styles.text}>
        Mohon maaf Anda tidak mempunyai akses untuk menu ini
      </AppText>
    </View>
  )
}

/**
 * AssetPicture takes the size of its place, so the picture's height has to be set here; without it
 * the vector's 100 % would have nothing to refer to.
 */
const useStyles = themed((colors) => ({
  page: {
    flex: 1,
    gap: Sizes.size20,
    paddingHorizontal: 15,
    paddingVertical: Sizes.size50,
    backgroundColor: colors.background,
  },
  picture: { height: Sizes.size100 },
  text: { textAlign: 'center' },
}))
