import { View } from 'react-native'
import { Skeleton } from '@/components/skeleton'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** The shape of a profile that is on its way. */
export function ProfileSkeleton() {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <View style={styles.person}>
        <View style={styles.names}>
          <Skeleton count={1} block={styles.name} />
          <Skeleton count={1} block={styles.line} />
        </View>
        <Skeleton count={1} block={styles.photo} />
      </View>
      <Skeleton count={3} isRow block={styles.count} />
      <Skeleton count={1} block={styles.bar} />
      <Skeleton count={3} />
    </View>
  )
}

const useStyles = themed(() => ({
  page: { gap: Sizes.size20, padding: Sizes.paddingHorizontalPage },
  person: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  names: { gap: Sizes.size8 },
  name: { width: Sizes.size180, height: Sizes.size20 },
  line: { width: Sizes.size120, height: Sizes.size12 },
  photo: { width: Sizes.size76, height: Sizes.size76, borderRadius: Sizes.size76 / 2 },
  count: { width: Sizes.size90, height: Sizes.size16 },
  bar: { height: Sizes.size45 },
}))
