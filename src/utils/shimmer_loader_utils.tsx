import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Bars, Beside, Block, Circle, Skeleton } from '@/components/loading/skeleton'
import { Shimmer } from '@/platform/shimmer'
import { Sizes } from './sizes'
import { tones } from './tones'

/** The shapes of what is on its way. One that a single screen needs stands beside that screen. */
export const ShimmerLoaderUtils = {
  loadingFeedShimmer: () => (
    <Skeleton count={4}>
      <Beside>
        <Circle size={Sizes.size40} />
        <Bars widths={[Sizes.size100, Sizes.size220, '100%']} />
      </Beside>
      <Block style={{ height: Sizes.size180, marginTop: Sizes.size12, marginLeft: Sizes.size52 }} />
    </Skeleton>
  ),
  loadingUserShimmer: () => (
    <Skeleton count={10}>
      <Beside>
        <Circle size={Sizes.size45} />
        <Bars widths={[Sizes.size160, Sizes.size100]} />
      </Beside>
    </Skeleton>
  ),
  loadingRowsShimmer: () => <Skeleton count={6} block={{ height: Sizes.size40 }} />,
  loadingProfileTingkatanShimmer: () => (
    <Skeleton>
      <Beside>
        <Block style={{ width: Sizes.size76, height: Sizes.size76 }} />
        <Bars widths={[Sizes.size200, Sizes.size140, Sizes.size160]} />
      </Beside>
    </Skeleton>
  ),
  loadingBeritaShimmer: () => (
    <Skeleton>
      <Beside>
        <Block style={{ width: Sizes.size100, height: Sizes.size80 }} />
        <Bars widths={[Sizes.size170, Sizes.size200, Sizes.size200, Sizes.size100]} />
      </Beside>
    </Skeleton>
  ),
  /** No waiting: a light passes over the badge of what has been achieved. */
  shimmerPencapaian: (badge: ReactNode) => (
    <View>
      {badge}
      <View style={styles.face}>
        <Shimmer color={tones.pureWhite} />
      </View>
    </View>
  ),
}

const styles = StyleSheet.create({
  // The face of a badge, be it a medal or a shield: beside it the light would fall on the page.
  face: { position: 'absolute', inset: '26%', overflow: 'hidden', borderRadius: 999, pointerEvents: 'none' },
})
