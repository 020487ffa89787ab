/*
 * Shows the illustrations in a grid with their names. The pairs of name and path come from two
 * places, the constants in `DirectoryAsset` and plain lists of paths, and are merged once when the
 * module loads.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { welcomeImgList } from '@/utils/constant'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * 'hero' becomes 'assets/images/scout_hero.png'.
 */
const levels = ['warrior', 'hero', 'legend'].map((level) => `assets/images/scout_${level}.png`)
/**
 * Paths from the plain lists have no constant, so what follows the folder is their label, as in
 * 'scout_hero.png'. Labels are also keys and must not repeat.
 */
const pictures = [
  ...Object.entries(DirectoryAsset).filter(([, path]) => path.includes('/images/')),
  ...[...welcomeImgList, ...levels].map((path) => [path.replace('assets/images/', ''), path] as const),
]

export default { 'AssetPicture, by its DirectoryAsset': Pictures }

function Pictures() {
  const styles = useStyles()
  return (
    <View style={styles.grid}>
      {pictures.map(([name, path]) => (
        <View key={name} style={styles.cell}>
          <View style={styles.picture}>
            <AssetPicture assetPath={path} fit="contain" />
          </View>
          <AppText variant="labelSmall">{name}</AppText>
        </View>
      ))}
    </View>
  )
}

/**
 * Two cells of 50% fill a row, and the picture's 90% leaves space between neighbours. The fixed
 * height keeps the labels of a row level.
 */
const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  cell: { width: '50%', alignItems: 'center', gap: Sizes.size4 },
  picture: { width: '90%', height: Sizes.size140 },
}))
