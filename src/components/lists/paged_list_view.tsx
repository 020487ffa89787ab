import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useContext } from 'react'
import { View, type ViewStyle } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RoomBelow } from '@/components/frame/page'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Skeleton } from '@/components/loading/skeleton'
import { useLoaded } from '@/components/loading/use_loaded'
import { Wheel } from '@/components/loading/wheel'
import { RowList } from '@/platform/row_list'
import type { PagedList } from '@/state/paged_list'
import { useAnnouncedChange } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Row = { id: string | number }
type Notices = {
  empty?: string | ReactElement
  /** Stands where the rows will, in their shape. */
  skeleton?: ReactNode
}
type Props<T extends Row> = Notices & {
  list: PagedList<T>
  /** Draw an `observer` with the same props each time, and a row is drawn again only when it has changed. */
  row: (item: T) => ReactElement
  header?: ReactNode
  /** Draws a line between the rows. */
  isDivided?: boolean
  /** How many rows stand side by side. */
  columns?: number
  /** Of each row with the gap to the next, where all are as high. */
  rowHeight?: number
  /** It stays as it was left: the page tells of what is new in it. */
  isKept?: boolean
  /** What pulling the list down brings up to date, where that is more than the list. */
  onRefresh?: () => unknown
}

/** The rows of a list, of any length. Inside a `PageBody` or `ScrollArea` it scrolls with it, elsewhere by itself. */
export const PagedListView = observer(function PagedListView<T extends Row>({
  list,
  row,
  header,
  isDivided,
  columns = 1,
  rowHeight,
  isKept,
  onRefresh = list.reload,
  ...notices
}: Props<T>) {
  const styles = useStyles()
  const room = useContext(RoomBelow)
  useLoaded(list, isKept)
  useAnnouncedChange(list.rows.length ? `${list.rows.length} data` : '')
  const common = {
    list,
    separator: isDivided ? line : gap,
    header: (
      <>
        {header && <View style={styles.above}>{header}</View>}
        {list.isFirstPage && list.rows.length > 0 && <Failure list={list} compact={styles.above} />}
      </>
    ),
    footer: <Footer list={list} {...notices} />,
    onRefresh,
    onEnd: list.loadMore,
    style: [styles.content, { paddingBottom: Sizes.paddingHorizontalPage + room }],
  }
  if (columns === 1) return <RowList rows={list.rows} row={row} keyOf={keyOf} rowHeight={rowHeight} {...common} />
  const cells = (items: T[]) => (
    <View style={styles.cells}>
      {Array.from({ length: columns }, (_, place) => (
        <View key={items[place]?.id ?? -place} style={styles.cell}>
          {items[place] && row(items[place])}
        </View>
      ))}
    </View>
  )
  return <RowList rows={inRowsOf(columns, list.rows)} row={cells} keyOf={([first]) => `${first?.id}`} {...common} />
}) as <T extends Row>(props: Props<T>) => ReactElement

const keyOf = (row: Row) => `${row.id}`
const inRowsOf = <T,>(size: number, rows: T[]) =>
  Array.from({ length: Math.ceil(rows.length / size) }, (_, index) => rows.slice(index * size, (index + 1) * size))

/** `compact` keeps it apart from the rows, where there are any. */
const Failure = observer(function Failure({ list, compact }: { list: PagedList<Row>; compact?: ViewStyle }) {
  if (!list.error) return null
  return (
    <View style={compact}>
      <FailedNotice error={list.error} onRetry={list.retry} isCompact={!!compact} />
    </View>
  )
})

/** What stands under the rows: that more is coming, why it is not, or that there is nothing. */
const Footer = observer(function Footer({
  list,
  empty = 'Tidak ada data',
  skeleton = <Skeleton />,
}: Notices & { list: PagedList<Row> }) {
  const styles = useStyles()
  if (list.rows.length && list.isFirstPage) return null
  if (list.error) return <Failure list={list} compact={list.rows.length ? styles.below : undefined} />
  if (list.rows.length) return list.isLoading && <Wheel style={styles.wheel} />
  if (!list.isKnown) return skeleton
  return typeof empty === 'string' ? <CenteredEmptyList message={empty} /> : empty
})

const gap = () => <Separator />
const line = () => <Separator isLine />
function Separator({ isLine }: { isLine?: boolean }) {
  const styles = useStyles()
  return <View style={isLine ? styles.line : styles.gap} />
}

const useStyles = themed((colors) => ({
  content: { padding: Sizes.paddingHorizontalPage },
  cells: { flexDirection: 'row', gap: Sizes.size16 },
  cell: { flex: 1 },
  gap: { height: Sizes.size16 },
  line: { height: 1, marginVertical: Sizes.size16, backgroundColor: colors.surfaceTint },
  above: { paddingBottom: Sizes.size16 },
  below: { paddingTop: Sizes.size16 },
  wheel: { padding: Sizes.size24 },
}))
