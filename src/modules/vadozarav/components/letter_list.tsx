/*
 * Shows letters in one or more tabs, under a search and an optional span of days. The state lives
 * in `lists`, which the caller passes in: a search and a picked span both go there, and each tab
 * draws the paged list that `lists.tabs.of` gives for its key.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomSearch } from '@/components/forms/custom_search'
import { selectDays } from '@/components/forms/days_sheet'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { LetterLists } from '../controllers/letter_lists'

type Props<K extends string, T extends { id: number }> = {
  lists: LetterLists<K, T>
  /** The labels by what the back end calls the tabs. A single one needs no bar. */
  tabs: Partial<Record<K, string>>
  row: (letter: T) => ReactElement
  empty: string
  showSearchButton?: boolean
  /** The steps of the tour that explain the search and the tabs. */
  targetKeys?: [search: TargetKey, tabs: TargetKey]
  /** Opens the page on which the tour goes on. */
  onNext?: () => unknown
}

/**
 * Bounds for the choice of days. Months count from 0, so they are 1 January 1911 and 1 January
 * 2100.
 */
const ever = { start: new Date(1911, 0, 1), end: new Date(2100, 0, 1) }

/** Letters or memos under a search and a span of days. */
export const LetterList = observer(function LetterList<K extends string, T extends { id: number }>({
  lists,
  tabs,
  row,
  empty,
  showSearchButton,
  targetKeys: [search, bar] = [] as never,
  onNext,
}: Props<K, T>) {
  const styles = useStyles()
  const { days } = lists
  const pickDays = async () => {
    const picked = await selectDays({ initial: days, ...ever })
    // Without a result the current span stays as it is. Removing it goes through the close button,
    // which calls `narrow` with no argument.
    if (picked) lists.narrow(picked)
  }
  // The tabs follow the order in which the caller wrote the keys, except that keys that look like
  // whole numbers come first. `Object.keys` is typed as plain strings, hence the cast.
  const keys = Object.keys(tabs) as K[]
  // Serves both layouts below: with two or more keys `TabPages` gets one such page for each, with
  // a single key the list is drawn directly. `tabs` must have at least one key, since `keys[0]` is
  // used unchecked.
  const page = (tab: K) => <PagedListView list={lists.tabs.of(tab)} row={row} empty={empty} />
  return (
    <>
      <SowcaseWidgetFunc targetKey={search} style={styles.search}>
        <CustomSearch
          onSubmitted={lists.tabs.search}
          onFilter={pickDays}
          isFiltered={!!days}
          showSearchButton={showSearchButton}
        />
      </SowcaseWidgetFunc>
      {days && (
        <View style={styles.days}>
          <AppText variant="headlineMedium" style={styles.span}>
            {`${DateHelper.simpleDate(days.from)} - ${DateHelper.simpleDate(days.until)}`}
          </AppText>
          <IconButton
            isAtEnd
            icon="close"
            size={Sizes.size18}
            label="Hapus rentang tanggal"
            onTap={() => lists.narrow()}
          />
        </View>
      )}
      {keys.length > 1 ? (
        <TabPages
          isSwiped
          tabs={keys.map((tab) => ({ label: tabs[tab] ?? '', page: () => page(tab) }))}
          targetKey={bar}
          onNext={onNext}
        />
      ) : (
        page(keys[0] as K)
      )}
    </>
  )
}) as <K extends string, T extends { id: number }>(props: Props<K, T>) => ReactNode

/**
 * `flexShrink` lets the span give way, so the close button keeps its place in the row.
 */
const useStyles = themed(() => ({
  search: { flexDirection: 'row', paddingVertical: Sizes.size8, paddingHorizontal: Sizes.paddingHorizontalPage },
  days: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: Sizes.paddingHorizontalPage },
  span: { flexShrink: 1 },
}))
