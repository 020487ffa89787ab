/*
 * Puts loading placeholders side by side: a Skeleton of two blocks with a set height, and the
 * ready-made shimmer functions. Four of those are handed over uncalled, so whatever renders the
 * entries runs them; the last takes a picture as its argument and is therefore called inside a
 * wrapper that lays its result in a row.
 */
import { View } from 'react-native'
import { Skeleton } from '@/components/loading/skeleton'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'

export default {
  Skeleton: () => <Skeleton count={2} block={{ height: Sizes.size80 }} />,
  'ShimmerLoaderUtils.loadingBeritaShimmer': ShimmerLoaderUtils.loadingBeritaShimmer,
  'ShimmerLoaderUtils.loadingUserShimmer': ShimmerLoaderUtils.loadingUserShimmer,
  'ShimmerLoaderUtils.loadingRowsShimmer': ShimmerLoaderUtils.loadingRowsShimmer,
  'ShimmerLoaderUtils.loadingFeedShimmer': ShimmerLoaderUtils.loadingFeedShimmer,
  'ShimmerLoaderUtils.shimmerPencapaian': () => (
    <View style={{ flexDirection: 'row' }}>
      {ShimmerLoaderUtils.shimmerPencapaian(
        <CustomSvgAsset assetPath={DirectoryAsset.medalIcon} width={Sizes.size64} />,
      )}
    </View>
  ),
}
