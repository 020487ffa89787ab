import { type ReactNode, useRef } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native'

type Props = {
  count: number
  width: number
  height: number
  /** The page in view, which the owner keeps. */
  index: number
  onIndex: (index: number) => void
  isStill?: boolean
  children: (index: number) => ReactNode
}

/** Pages to swipe through. Only the one in view and its neighbours are drawn. */
export function PicturePager({ count, width, height, index, onIndex, isStill = false, children }: Props) {
  const pages = useRef<ScrollView>(null)
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / width)
    if (next !== index) onIndex(next)
  }
  return (
    <ScrollView
      ref={pages}
      horizontal
      pagingEnabled
      scrollEnabled={!isStill}
      showsHorizontalScrollIndicator={false}
      // Begins at the page in view, and stays with it when the phone is turned.
      onContentSizeChange={() => pages.current?.scrollTo({ x: index * width, animated: false })}
      onScroll={scrolled}
      scrollEventThrottle={16}
      style={{ width, height, flexGrow: 0 }}
    >
      {[...Array(count).keys()].map((page) => (
        <View key={page} style={{ width, height }}>
          {Math.abs(page - index) < 2 && children(page)}
        </View>
      ))}
    </ScrollView>
  )
}
