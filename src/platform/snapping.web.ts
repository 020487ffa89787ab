import type { ScrollViewProps, ViewStyle } from 'react-native'

export const snapping = (_slide: number, margin: number): ScrollViewProps => ({
  pagingEnabled: true,
  style: { scrollPaddingLeft: margin } as ViewStyle,
})
