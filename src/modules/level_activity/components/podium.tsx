/*
 * Draws the top of a ranking as three portraits over a background picture. Podium takes the first
 * three rows in the order they come and sets them out as second, first, third, while RankHeader
 * draws one place or keeps it free when there is no row. The number shown follows the order in the
 * list, but the colour of the ring follows the position in the record.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { blended, ringOf } from '../models/level'
import type { PeringkatMingguanModel } from '../models/peringkat_mingguan_model'

/** The first three of a ranking, the best of them in the middle and higher than the others. */
export function Podium({ rows: [first, second, third] }: { rows: PeringkatMingguanModel[] }) {
  // Rows after the third are ignored, and a list with fewer leaves the later names undefined,
  // which RankHeader accepts.
  const styles = useStyles()
  return (
    <View style={styles.podium}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.bgLevel} alignment="top" />
      </View>
      <RankHeader rank={2} model={second} />
      <RankHeader rank={1} model={first} />
      <RankHeader rank={3} model={third} />
    </View>
  )
}

/** With the gap below it. */
export const podiumHeight = () => Sizes.size200 + Sizes.size16

function RankHeader({ rank, model }: { rank: number; model?: PeringkatMingguanModel }) {
  const styles = useStyles()
  // An empty place keeps its width, so that the others do not slide towards the middle.
  if (!model) return <View style={styles.nobody} />
  // Rank and posisi can differ: when two members share place 1, the second of them shows the
  // number 2 inside a gold ring.
  const ring = blended(ringOf(model.posisi))
  return (
    <View
      accessible
      role="img"
      aria-label={`Peringkat ${rank}: ${model.nama}`}
      style={[styles.place, rank === 1 && styles.first]}
    >
      <View style={[styles.ring, ring]}>
        <CustomPhotoProfileUrl photoUrl={model.profile_picture} size={rank === 1 ? Sizes.size100 : Sizes.size80} />
      </View>
      <View style={[styles.rank, ring]}>
        <AppText color="white" style={styles.bold}>
          {rank}
        </AppText>
      </View>
    </View>
  )
}

/**
 * Places stand on the lower edge, so the larger bottom padding of the first is what lifts it. The
 * height here must agree with podiumHeight, which adds the gap.
 */
const useStyles = themed(() => ({
  podium: {
    height: Sizes.size200,
    marginTop: -Sizes.paddingHorizontalPage,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-evenly',
  },
  picture: {
    position: 'absolute',
    top: 0,
    right: -Sizes.paddingHorizontalPage,
    bottom: 0,
    left: -Sizes.paddingHorizontalPage,
  },
  place: { alignItems: 'center', paddingBottom: Sizes.size12 },
  first: { paddingBottom: Sizes.size44 },
  nobody: { width: Sizes.size100 },
  ring: { padding: Sizes.size3, borderRadius: Sizes.size100 },
  rank: {
    width: Sizes.size24,
    height: Sizes.size24,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -Sizes.size12,
    borderRadius: Sizes.size12,
  },
  bold: { fontWeight: '700' },
}))
