import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { glyphs } from '@/constants/glyphs'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const signs = Object.keys(glyphs).map((name) => `assets/icons/${name}.svg`)
const icons = Object.values(DirectoryAsset).filter((path) => /icons.*svg/.test(path))

export default function Ikon() {
  const styles = useStyles()
  return (
    <View style={styles.grid}>
      {[...new Set([...icons, ...signs])].map((path) => (
        <View key={path} style={styles.cell}>
          <CustomSvgAsset assetPath={path} width={Sizes.size40} />
          <AppText variant="labelSmall" style={styles.name}>
            {path.slice(13, -4)}
          </AppText>
        </View>
      ))}
    </View>
  )
}

const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  cell: { width: '25%', alignItems: 'center', gap: Sizes.size4 },
  name: { textAlign: 'center' },
}))
