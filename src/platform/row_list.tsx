import { type ReactElement, useContext, useLayoutEffect, useState } from 'react'
import { FlatList, type StyleProp, type ViewStyle, type ViewToken } from 'react-native'
import { placeIn } from '@/state/list_place'
import { ScrollArea, ScrollHostContext } from './scroll_area'

export type RowListProps<T> = {
  /** Remembers where it was left. */
  list: object
  rows: T[]
  keyOf: (row: T) => string
  row: (row: T) => ReactElement
  separator?: () => ReactElement
  /** Of each row with the gap to the next, where all are as high: then any of them can be scrolled to. */
  rowHeight?: number
  header?: ReactElement
  footer?: ReactElement
  /** What pulling it down brings up to date. */
  onRefresh?: () => unknown
  onEnd?: () => void
  style?: StyleProp<ViewStyle>
}

/** Keeps only the rows near the screen. Inside a `ScrollArea` it scrolls with it, elsewhere by itself. */
export function RowList<T>(props: RowListProps<T>) {
  const rows = <Rows {...props} />
  const refresh = props.onRefresh ? undefined : null
  return useContext(ScrollHostContext) ? rows : <ScrollArea refresh={refresh}>{rows}</ScrollArea>
}

const FIRST = 5
/** Whoever comes back to a list finds the screen full. */
const AGAIN = 15

function Rows<T>(props: RowListProps<T>) {
  const { list, rows, keyOf, row, separator, rowHeight, header, footer, onRefresh, onEnd, style } = props
  const place = placeIn(list)
  const host = useContext(ScrollHostContext)
  const [first] = useState(place.count + (place.scrolled ? AGAIN : FIRST))
  const [onSeen] = useState(() => ({ viewableItems }: { viewableItems: ViewToken[] }) => {
    place.count = viewableItems[0]?.index ?? 0
  })
  useLayoutEffect(() => {
    if (host) host.refresh = onRefresh
  }, [host, onRefresh])
  useLayoutEffect(() => {
    if (!host) return
    host.wanted = place.scrolled
    place.toTop = host.toTop
    place.now = host.scrolled
    return () => {
      Object.assign(place, { toTop: undefined, now: undefined, scrolled: host.scrolled() })
    }
  }, [host, place])
  return (
    <FlatList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => row(item)}
      ItemSeparatorComponent={separator}
      getItemLayout={rowHeight ? (_, index) => ({ length: rowHeight, offset: rowHeight * index, index }) : undefined}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      onEndReached={onEnd}
      onEndReachedThreshold={2}
      onViewableItemsChanged={onSeen}
      style={style}
      windowSize={5}
      initialNumToRender={first}
      maxToRenderPerBatch={3}
    />
  )
}
