import { AppText } from '@/components/app_text'
import { Skeleton } from '@/components/skeleton'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'

export default function Kerangka() {
  return (
    <>
      <AppText variant="headlineMedium">Kartu</AppText>
      <Skeleton count={2} block={{ height: Sizes.size80 }} />
      <AppText variant="headlineMedium">Berita</AppText>
      {ShimmerLoaderUtils.loadingBeritaShimmer()}
      <AppText variant="headlineMedium">Pengguna</AppText>
      {ShimmerLoaderUtils.loadingUserShimmer()}
      <AppText variant="headlineMedium">Postingan</AppText>
      {ShimmerLoaderUtils.loadingFeedShimmer()}
    </>
  )
}
