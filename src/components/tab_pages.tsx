import { Fragment, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { ScrollArea } from '@/platform/scroll_area'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomTabBar } from './custom_tab_bar'

type Props = {
  tabs: { label: string; page: () => ReactNode }[]
  /** Scrolls away; the tabs stay at the top. Without it each page scrolls by itself. */
  above?: ReactNode
}

/** One page at a time under the tabs that open them. A list begins to load when its tab is first opened. */
export function TabPages({ tabs, above }: Props) {
  const styles = useStyles()
  const [index, setIndex] = useState(0)
  const page = <Fragment key={index}>{tabs[index]?.page()}</Fragment>
  const bar = (
    <View style={styles.bar}>
      <CustomTabBar labels={tabs.map(({ label }) => label)} index={index} onTap={setIndex} />
    </View>
  )
  if (above)
    return (
      <ScrollArea above={above} pinned={bar} part={index}>
        {page}
      </ScrollArea>
    )
  return (
    <View style={styles.pages}>
      {bar}
      <View style={styles.pages}>{page}</View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  pages: { flex: 1 },
  bar: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingVertical: Sizes.size4,
    backgroundColor: colors.background,
  },
}))
