/*
 * Shows the icons, each above the name used for it in code. Two lists of name and path pairs are
 * built when the module loads, one from the glyph names and one from the constants in
 * `DirectoryAsset`, and a single grid component draws either of them.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { glyphs } from '@/constants/glyphs'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * 'home' would become 'assets/icons/home.svg'. `as const` types the pair as a tuple instead of an
 * array of strings.
 */
const signs = Object.keys(glyphs).map((name) => [name, `assets/icons/${name}.svg`] as const)
/**
 * Keeps paths in which 'svg' comes somewhere after 'icons', so other formats are left out.
 */
const icons = Object.entries(DirectoryAsset).filter(([, path]) => /icons.*svg/.test(path))

/** Each under the name that it is called by. */
export default {
  'Icon, by its name': () => <Icons icons={signs} />,
  'CustomSvgAsset, by its DirectoryAsset': () => <Icons icons={icons} />,
}

/**
 * The name is the key, so it must be unique within a list.
 */
function Icons({ icons }: { icons: (readonly [name: string, path: string])[] }) {
  const styles = useStyles()
  return (
    <View style={styles.grid}>
      {icons.map(([name, path]) => (
        <View key={name} style={styles.cell}>
          <CustomSvgAsset assetPath={path} width={Sizes.size40} />
          <AppText variant="labelSmall" style={styles.name}>
            {name}
          </AppText>
        </View>
      ))}
    </View>
  )
}

/**
 * Four cells of 25% fill a row exactly. Only `rowGap` is set, since a gap between columns would
 * push the fourth to the next line.
 */
const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size16 },
  cell: { width: '25%', alignItems: 'center', gap: Sizes.size4 },
  name: { maxWidth: '100%', textAlign: 'center' },
}))
