/*
 * Shows a picture and two texts in the middle of a page, to say that a feature is not available
 * yet. It takes no props and loads no data, so a route or a tab can show it as it is.
 */
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Stands where a feature will be, on a page or a tab of its own. */
export default function NotAvailablePage() {
  const styles = useStyles()
  return (
    <Page>
      <View style={styles.notice}>
        <View style={styles.picture}>
          <AssetPicture assetPath={DirectoryAsset.emptyImage2} fit="contain" />
        </View>
        <AppText variant="headlineLarge" style={styles.centred}>
          Fitur ini belum tersedia
        </AppText>
        <AppText color="inverseSurface" style={styles.centred}>
          Kami sedang menyiapkannya. Silakan coba lagi setelah aplikasi diperbarui.
        </AppText>
      </View>
    </Page>
  )
}

/**
 * The notice needs flex 1 to fill the page, or there would be no spare height to centre it in. The
 * picture gets a fixed height, within which contain shows the whole image.
 */
const useStyles = themed(() => ({
  picture: { height: Sizes.size200 },
  notice: { flex: 1, justifyContent: 'center', gap: Sizes.size12, padding: Sizes.size40 },
  centred: { textAlign: 'center' },
}))
