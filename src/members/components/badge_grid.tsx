/*
 * Draws earned badges as a grid of tappable pictures, or a picture with a short text when there
 * are none. `RemoteView` takes the remote list and a skeleton one row high, and hands the loaded
 * badges to the grid. The grid knows only the `id` of a record; `detailOf` finds its name and
 * picture, and `onOpen` receives the whole record.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Two rows of seven, so it belongs with the `100 / 7` width of a cell: change one and the other
 * must follow. Of 20 badges the first 14 appear, in the order they come.
 */
const SHOWN = 14

type Badge = { name?: string; image_url?: string }
type Props<T> = {
  badges: Remote<T[]>
  detailOf: (badge: T) => Badge | undefined
  onOpen: (badge: T) => void
  emptyAsset: string
}

/** What a member has earned, as small pictures in two rows. */
export function BadgeGrid<T extends { id: number }>({ badges, detailOf, onOpen, emptyAsset }: Props<T>) {
  const styles = useStyles()
  return (
    <RemoteView isPart data={badges} skeleton={<Skeleton count={1} block={styles.waiting} />}>
      {(earned) =>
        earned.length ? (
          <View style={styles.grid}>
            {earned.slice(0, SHOWN).map((badge) => {
              // A record without details still gets its cell and can be opened, only without a
              // label and a picture address of its own.
              const { name, image_url } = detailOf(badge) ?? {}
              return (
                <CustomOnTap key={badge.id} aria-label={name} onTap={() => onOpen(badge)} style={styles.cell}>
                  <CustomImageNetwork imageUrl={image_url} fallbackAsset={DirectoryAsset.scoutSquare} fit="contain" />
                </CustomOnTap>
              )
            })}
          </View>
        ) : (
          <EmptyItemProfil assetPath={emptyAsset} />
        )
      }
    </RemoteView>
  )
}

function EmptyItemProfil({ assetPath }: { assetPath: string }) {
  const styles = useStyles()
  return (
    <View style={styles.empty}>
      <View style={styles.picture}>
        <AssetPicture assetPath={assetPath} fit="contain" />
      </View>
      <AppText variant="bodyLarge">Belum ada pencapaian</AppText>
    </View>
  )
}

/**
 * The negative margin cancels the outer padding of the first and last cell, so the pictures line
 * up with what stands above and below the grid.
 */
const useStyles = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -Sizes.size4 },
  cell: { width: `${100 / 7}%`, aspectRatio: 1, padding: Sizes.size4 },
  waiting: { height: Sizes.size45 },
  empty: { alignItems: 'center', gap: Sizes.size12, paddingVertical: Sizes.size12 },
  picture: { width: Sizes.size100, height: Sizes.size80 },
}))
