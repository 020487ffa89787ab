import { type ReactElement, useContext, useLayoutEffect, useState } from 'react'
import { FlatList, type RefreshControlProps, type StyleProp, type ViewStyle, type ViewToken } from 'react-native'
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
  refresh?: ReactElement<RefreshControlProps>
  onEnd?: () => void
  style?: StyleProp<ViewStyle>
}

/** Keeps only the rows near the screen. Inside a `ScrollArea` it scrolls with it, elsewhere by itself. */
export function RowList<T>({ refresh, ...rest }: RowListProps<T>) {
  const rows = <Rows {...rest} />
  return useContext(ScrollHostContext) ? rows : <ScrollArea refresh={refresh}>{rows}</ScrollArea>
}

const FIRST = 5

function Rows<T>({ list, rows, keyOf, row, separator, rowHeight, header, footer, onEnd, style }: RowListProps<T>) {
  const place = placeIn(list)
  const host = useContext(ScrollHostContext)
  const [first] = useState(FIRST + place.count)
  const [onSeen] = useState(() => ({ viewableItems }: { viewableItems: ViewToken[] }) => {
    place.count = viewableItems.at(-1)?.index ?? 0
  })
  useLayoutEffect(() => {
    if (!host) return
    host.wanted = place.scrolled
    place.toTop = host.toTop
    place.now = host.scrolled
    return () => {
      place.now = undefined
      place.scrolled = host.scrolled()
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
