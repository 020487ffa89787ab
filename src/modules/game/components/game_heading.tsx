import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** What it holds stands on the picture of the games, from edge to edge. */
export function GameHeading({ children }: { children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.heading}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.headerGame} />
      </View>
      <View style={styles.card}>{children}</View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  heading: { padding: Sizes.paddingHorizontalPage },
  picture: { ...StyleSheet.absoluteFill, bottom: Sizes.size50 },
  card: {
    alignItems: 'center',
    gap: Sizes.size6,
    padding: Sizes.size20,
    borderRadius: Sizes.size16,
    backgroundColor: colors.background,
    // The line shows where a dark card ends on a dark page.
    boxShadow: `0 0 0 1px ${colors.surfaceTint}, 0 4px 16px ${colors.black}26`,
  },
}))
