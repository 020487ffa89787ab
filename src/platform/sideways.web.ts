import type { ViewStyle } from 'react-native'

/** The browser would go back to the page before. */
export const sideways = { touchAction: 'pan-y' } as ViewStyle
