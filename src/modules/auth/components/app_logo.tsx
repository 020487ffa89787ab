/*
 * Shows the app's logo centred, in the picture that suits the light or dark theme, fitted whole
 * into a box of fixed size so that neither picture shifts the layout.
 */
import { View } from 'react-native'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { useTheme } from '@/utils/theme'

export function AppLogo() {
  const { isDark } = useTheme()
  return (
    <View style={{ width: 144, height: Sizes.size60, alignSelf: 'center' }}>
      <AssetPicture assetPath={isDark ? DirectoryAsset.logoAppDark : DirectoryAsset.logoAppDefault} fit="contain" />
    </View>
  )
}
