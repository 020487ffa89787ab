/*
 * Announces the exchange of points with a picture and fixed texts; it reads no controller and
 * offers nothing to tap in its content.
 */
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The same as a page of its own. */
export default function TukarPointPage() {
  // The picture is scaled to fit inside its square with its proportions kept, so it may leave
  // space at the sides but is not cropped.
  const styles = useStyles()
  return (
    <Page title="Tukar Poin">
      <View style={styles.content}>
        <View style={styles.picture}>
          <AssetPicture assetPath={DirectoryAsset.tPoint} fit="contain" />
        </View>
        <AppText variant="headlineLarge">Tukar Poin</AppText>
        <AppText color="surface">Akan Segera Hadir</AppText>
        <AppText color="surface" style={styles.centred}>
          Tukarkan poin Anda dan Dapatkan Hadiahnya
        </AppText>
      </View>
    </Page>
  )
}

/**
 * Flex 1 makes the content take the free height, without which justifyContent would have no room
 * to centre it.
 */
const useStyles = themed(() => ({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Sizes.size10, padding: Sizes.size20 },
  picture: { width: Sizes.size100, height: Sizes.size100 },
  centred: { textAlign: 'center' },
}))
