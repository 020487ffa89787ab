/*
 * Sketches a profile while the real one loads: two bars beside a round photo, then the counts, the
 * tabs and two blocks of content. It takes no data and keeps no state. The order follows the real
 * header, so a change of layout there should be made here too.
 */
import { View } from 'react-native'
import { Bars, Beside, Block, Circle, Skeleton } from '@/components/loading/skeleton'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The shape of a profile that is on its way. */
export function ProfileSkeleton() {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <Skeleton count={1}>
        <View style={styles.profile}>
          <Beside>
            <Bars widths={[Sizes.size180, Sizes.size120]} height={Sizes.size16} />
            <Circle size={Sizes.size76} />
          </Beside>
          <Block style={styles.counts} />
          <Block style={styles.tabs} />
          <Block />
          <Block />
        </View>
      </Skeleton>
    </View>
  )
}

const useStyles = themed(() => ({
  page: { padding: Sizes.paddingHorizontalPage },
  profile: { gap: Sizes.size20 },
  counts: { height: Sizes.size16 },
  tabs: { height: Sizes.size45 },
}))
