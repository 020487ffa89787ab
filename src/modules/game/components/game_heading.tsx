import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The bar of the games: it goes on in the picture below it. */
export function GameBar({ title }: { title: string }) {
  const styles = useStyles()
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingTop: top + Sizes.size5 }]}>
      <CustomOnTap aria-label="Kembali" onTap={Nav.back} style={styles.back}>
        <Icon name="back" color="white" />
      </CustomOnTap>
      <AppText role="heading" variant="headlineLarge" color="white" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
    </View>
  )
}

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
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    minHeight: 56 + Sizes.size10,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.primary,
  },
  back: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
  heading: { padding: Sizes.paddingHorizontalPage },
  picture: { ...StyleSheet.absoluteFill, bottom: Sizes.size50 },
  card: {
    alignItems: 'center',
    gap: Sizes.size6,
    padding: Sizes.size20,
    borderRadius: Sizes.size16,
    backgroundColor: colors.background,
    boxShadow: `0 4px 16px ${colors.black}26`,
  },
}))
