import type { ScrollViewProps } from 'react-native'

/** Lets a row of slides come to rest only where one stands in the middle. `margin` is beside the first and the last. */
export const snapping = (slide: number, _margin: number): ScrollViewProps => ({
  snapToInterval: slide,
  disableIntervalMomentum: true,
  decelerationRate: 'fast',
})
