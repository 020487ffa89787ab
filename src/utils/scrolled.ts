import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** Hears that a scrolled view comes near its end. */
export const atEnd =
  (onEnd?: () => void) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent
    if (contentOffset.y + 2 * layoutMeasurement.height > contentSize.height) onEnd?.()
  }
