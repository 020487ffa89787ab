import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { ScrollArea } from '@/platform/scroll_area'
import type { CountedList } from '@/state/counted_list'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SearchBarWidget } from './search_bar_widget'

type Row = { id: number }
type Counts = { total?: number; total_hadir?: number; total_peserta: number }
type Props<T, C> = {
  title: string
  action?: ReactNode
  floating?: ReactNode
  /** Scrolls away above the search. */
  above?: ReactNode
  people: CountedList<T & Row, C & Counts>
  onFilter?: () => void
  isFiltered?: boolean
  /** Below the search: what else narrows the list. */
  applied?: ReactNode
  /** Only those that were found are counted: the list is of everybody. */
  isOfAll?: boolean
  /** At the end of the line with the count. */
  end?: ReactNode
  /** Between the count and the rows, such as the head of a table. */
  head?: ReactNode
  isDivided?: boolean
  row: (person: T & Row) => ReactElement
}

/** The participants of a session or a training, with a search and how many they are. */
export const PeoplePage = observer(function PeoplePage<T, C>(props: Props<T, C>) {
  const { title, action, floating, above, people, onFilter, isFiltered, applied } = props
  const { isOfAll, end, head, isDivided, row } = props
  const styles = useStyles()
  const { list, counts } = people
  return (
    <Page title={title} action={action} floating={floating}>
      <ScrollArea
        above={above && <View style={styles.above}>{above}</View>}
        pinned={
          <View style={styles.pinned}>
            <SearchBarWidget list={list} onFilter={onFilter} isFiltered={isFiltered} />
            {applied}
            <View style={styles.counts}>
              <AppText color="inverseSurface" style={styles.count}>
                {counts && <Count counts={counts} isOfAll={isOfAll} />}
              </AppText>
              {end}
            </View>
            {head}
          </View>
        }
      >
        <PagedListView list={list} isDivided={isDivided} skeleton={ShimmerLoaderUtils.loadingUserShimmer()} row={row} />
      </ScrollArea>
    </Page>
  )
}) as <T, C>(props: Props<T, C>) => ReactElement

function Count({ counts, isOfAll }: { counts: Counts; isOfAll?: boolean }) {
  const { total = 0, total_hadir = total, total_peserta } = counts
  return (
    <>
      <AppText variant="headlineLarge">{total_hadir}</AppText>
      {isOfAll ? ' Peserta' : `/${total_peserta} Peserta`}
    </>
  )
}

const useStyles = themed((colors) => ({
  above: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size8 },
  pinned: {
    gap: Sizes.size4,
    paddingTop: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  counts: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  count: { flex: 1 },
}))
