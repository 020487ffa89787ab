import { type ReactNode, useContext, useState } from 'react'
import { PanResponder, View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { sideways } from '@/platform/sideways'
import { Keeper, useKeeper } from '@/state/registry'
import { reloadSince } from '@/state/shown'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomTabBar } from './custom_tab_bar'
import { Told } from './page'

type Props = {
  /** An icon stands in place of the label. */
  tabs: { label: string; icon?: IconName; page: () => ReactNode; targetKey?: TargetKey }[]
  /** Scrolls away; the tabs stay at the top. Without it each page scrolls by itself. */
  above?: ReactNode
  /** Stands under the tabs, whichever is open, such as a search in all of them. */
  below?: ReactNode
  /** The label of the tab that is open at first. */
  initial?: string
  /** A finger that moves sideways turns to the next page. Nothing on them may be moved that way itself. */
  isSwiped?: boolean
  /** The step of a tour that explains the tabs together, and the page on which it goes on. */
  targetKey?: TargetKey
  onNext?: () => unknown
}

/** So far a finger goes sideways before it means another page, and not the row under it. */
const MEANT = 20
const FAR = 60

const useSwipe = (turn: (by: 1 | -1) => void) =>
  useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > MEANT && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > FAR) turn(dx < 0 ? 1 : -1)
      },
    }),
  )[0].panHandlers

/**
 * One page at a time under the tabs that open them. A list begins to load when its tab is first opened; what a tab has
 * loaded, and what was typed in it, stays until the page closes.
 */
export function TabPages({ tabs, above, below, initial, isSwiped, targetKey, onNext }: Props) {
  const styles = useStyles()
  const labels = tabs.map(({ label }) => label)
  const [index, setIndex] = useState(Math.max(0, labels.indexOf(initial ?? '')))
  const [reload] = useState(() => reloadSince())
  const told = useContext(Told)
  const swipe = useSwipe((by) => setIndex((at) => Math.min(Math.max(at + by, 0), tabs.length - 1)))
  const page = (
    <Keeper key={index} value={useKeeper()}>
      {tabs[index]?.page()}
    </Keeper>
  )
  const bar = (
    <View style={styles.bar}>
      <SowcaseWidgetFunc targetKey={targetKey} onNext={onNext}>
        <CustomTabBar
          labels={labels}
          icons={tabs.map(({ icon }) => icon)}
          targetKeys={tabs.map(({ targetKey }) => targetKey)}
          index={index}
          onTap={setIndex}
        />
      </SowcaseWidgetFunc>
      {below}
    </View>
  )
  if (above)
    return (
      <ScrollArea refresh={<Refresh onRefresh={told?.refresh ?? reload} />} above={above} pinned={bar} part={index}>
        {isSwiped ? (
          <View style={[styles.swiped, sideways]} {...swipe}>
            {page}
          </View>
        ) : (
          page
        )}
      </ScrollArea>
    )
  return (
    <View style={styles.pages}>
      {bar}
      <View style={[styles.pages, isSwiped && sideways]} {...(isSwiped && swipe)}>
        {page}
      </View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  pages: { flex: 1 },
  swiped: { flexGrow: 1 },
  bar: {
    paddingHorizontal: Sizes.paddingHorizontalPage,
    paddingVertical: Sizes.size4,
    backgroundColor: colors.background,
  },
}))
