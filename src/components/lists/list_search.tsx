/*
 * Sets a `CustomSearch` within the side margins of a page, with room towards tabs above or below
 * it.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The two flags only set the spacing here; all other props go on to `CustomSearch`.
 */
type Props = ComponentProps<typeof CustomSearch> & { isUnderTabs?: boolean; isAboveTabs?: boolean }

/** The search above a list, within the margins of the page. */
export function ListSearch({ isUnderTabs, isAboveTabs, ...search }: Props) {
  const styles = useStyles()
  return (
    <View style={[styles.bar, isUnderTabs && styles.underTabs, isAboveTabs && styles.aboveTabs]}>
      <CustomSearch {...search} />
    </View>
  )
}

/**
 * The flags pad different sides, so both may be set together.
 */
const useStyles = themed(() => ({
  bar: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage },
  underTabs: { paddingTop: Sizes.size12 },
  aboveTabs: { paddingBottom: Sizes.size8 },
}))
