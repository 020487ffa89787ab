/*
 * Shows a centred notice: a title, with a picture above it and a smaller explanation below it
 * where they are asked for.
 */
import { View } from 'react-native'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppText } from './app_text'

type Props = { title: string; subtitle?: string; showImage?: boolean }

/** Says that there is nothing to show. */
export function NotifyText({ title, subtitle, showImage }: Props) {
  const styles = useStyles()
  // The title is a heading only when a subtitle follows; alone it has the size of plain text.
  return (
    <View style={styles.notice}>
      {showImage && (
        <View style={styles.picture}>
          <AssetPicture assetPath={DirectoryAsset.emptyImage} fit="contain" />
        </View>
      )}
      <AppText variant={subtitle ? 'headlineLarge' : 'bodyLarge'} style={styles.text}>
        {title}
      </AppText>
      {subtitle && (
        <AppText variant="bodyLarge" color="surface" style={styles.text}>
          {subtitle}
        </AppText>
      )}
    </View>
  )
}

/**
 * The picture needs a set height, because `contain` fits it into the box around it and does not
 * give that box a size.
 */
const useStyles = themed(() => ({
  notice: { justifyContent: 'center', gap: Sizes.size8, paddingVertical: Sizes.size24 },
  picture: { height: Sizes.size120, marginBottom: Sizes.size16 },
  text: { textAlign: 'center' },
}))
