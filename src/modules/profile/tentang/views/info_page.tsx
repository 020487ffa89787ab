/*
 * Shows the logo and a short description of the app, with a footer button that checks for updates.
 * Nothing here depends on a signed-in person, which fits its route being open to guests.
 */
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'
import { checkUpdate } from '../controllers/check_update'

export default function InfoPage() {
  const styles = useStyles()
  // The theme decides between two logo files, so a new logo has to be supplied for both dark and
  // light.
  const { isDark } = useTheme()
  // checkUpdate can be the press handler itself because it takes no parameters and ignores
  // whatever the button passes.
  return (
    <Page
      title="Tentang Aplikasi"
      footer={<CustomButtonOutline label="Cek Pembaruan Aplikasi" onPressed={checkUpdate} />}
    >
      <PageBody>
        <View style={styles.logo}>
          <AssetPicture
            assetPath={isDark ? DirectoryAsset.logoSplashDark : DirectoryAsset.logoSplashDefault}
            fit="contain"
          />
        </View>
        <AppText variant="bodyLarge" style={styles.text}>
          Mervosa Dolvek adalah platform organisasi vantrel untuk sarana komunikasi seluruh insan vantrel dalam satu
          genggaman, dikembangkan oleh {ConfigApps.developerName} yang bekerjasama dengan Vantrel Indonesia.
        </AppText>
      </PageBody>
    </Page>
  )
}

/**
 * The logo's box has a fixed height, so the text below stays in place whichever file is shown;
 * `contain` fits the picture into it uncropped.
 */
const useStyles = themed(() => ({
  logo: { height: Sizes.size120, marginTop: Sizes.size60 },
  text: { lineHeight: Sizes.size22, textAlign: 'center' },
}))
