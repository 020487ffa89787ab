import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native'

export type EndListProps<T> = {
  ref?: Ref<{ toEnd: () => void }>
  /** The newest first: it stands at the bottom. */
  rows: T[]
  keyOf: (row: T) => string
  row: (row: T) => ReactElement
  /** Stands above the oldest row. */
  above?: ReactElement
  /** Stands below the newest row. */
  below?: ReactNode
  /** The oldest row comes near. */
  onStart: () => void
  style?: StyleProp<ViewStyle>
}

/** A list that opens at its end, and stays there while rows come, unless somebody reads further up. */
export function EndList<T>({ ref, rows, keyOf, row, above, below, onStart, style }: EndListProps<T>) {
  const list = useRef<FlatList<T>>(null)
  useImperativeHandle(ref, () => ({ toEnd: () => list.current?.scrollToOffset({ offset: 0 }) }))
  return (
    <FlatList
      ref={list}
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => row(item)}
      ListHeaderComponent={<View>{below}</View>}
      ListFooterComponent={above}
      onEndReached={onStart}
      onEndReachedThreshold={2}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 100 }}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style}
    />
  )
}
