import { Skeleton } from '@/components/skeleton'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'

export default {
  Skeleton: () => <Skeleton count={2} block={{ height: Sizes.size80 }} />,
  'ShimmerLoaderUtils.loadingBeritaShimmer': ShimmerLoaderUtils.loadingBeritaShimmer,
  'ShimmerLoaderUtils.loadingUserShimmer': ShimmerLoaderUtils.loadingUserShimmer,
  'ShimmerLoaderUtils.loadingRowsShimmer': ShimmerLoaderUtils.loadingRowsShimmer,
  'ShimmerLoaderUtils.loadingFeedShimmer': ShimmerLoaderUtils.loadingFeedShimmer,
}
