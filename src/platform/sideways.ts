import type { ViewStyle } from 'react-native'

/** For what a finger turns sideways. */
export const sideways: ViewStyle = {}
