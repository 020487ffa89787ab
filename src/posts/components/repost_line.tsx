/*
 * Draws one line with the repost sign and the name of the user who posted the model it is given.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { FeedModel } from '../models/feed_model'

export function RepostLine({ model: { user } }: { model: FeedModel }) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <CustomSvgAsset assetPath={DirectoryAsset.repostSvg} width={Sizes.size16} color="primary" />
      <AppText color="surface" numberOfLines={1} style={styles.text}>
        {`${user?.userName ?? ''} memposting ulang`}
      </AppText>
    </View>
  )
}

/**
 * Text does not shrink in a row by default; `flexShrink` lets a long name be cut off instead of
 * running past the edge.
 */
const useStyles = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  text: { flexShrink: 1 },
}))
