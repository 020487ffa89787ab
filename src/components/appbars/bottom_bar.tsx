import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { overlay } from '@/utils/overlay'

/** A bar or button at the bottom of a page. Messages stand above it for as long as the page is open. */
export function BottomBar(props: ViewProps) {
  const isFocused = useIsFocused()
  const [height, setHeight] = useState(0)
  useEffect(() => {
    if (!isFocused) return
    const bar = { height }
    overlay.bottomBars = [...overlay.bottomBars, bar]
    return () => {
      overlay.bottomBars = overlay.bottomBars.filter((other) => other !== bar)
    }
  }, [isFocused, height])
  return <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} {...props} />
}
