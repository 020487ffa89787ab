/*
 * Draws a small pill with a text and, depending on its type, an icon before it. The type also
 * picks the word that is spoken but not shown.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The keys of this table are the allowed types, so a new type needs an entry here and in names.
 * Undefined means that no icon is drawn.
 */
const icons = { Point: DirectoryAsset.medali, Rank: DirectoryAsset.trophy, Text: undefined }
const names = { Point: 'Poin', Rank: 'Peringkat', Text: '' }

export function GameLabel({ type, text }: { type: keyof typeof icons; text: string }) {
  const styles = useStyles()
  const icon = icons[type]
  // With type Rank and text '3', the pill shows a trophy and 3, and is read out as 'Peringkat 3'.
  return (
    <View accessible aria-label={`${names[type]} ${text}`.trim()} style={styles.label}>
      {icon && <CustomSvgAsset assetPath={icon} width={Sizes.size16} />}
      <AppText color="white" style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const useStyles = themed((colors) => ({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size4,
    paddingVertical: Sizes.size2,
    paddingHorizontal: Sizes.size10,
    borderWidth: 1,
    borderRadius: Sizes.size20,
    borderColor: colors.background,
    backgroundColor: colors.primary,
  },
  text: { fontWeight: '600' },
}))
