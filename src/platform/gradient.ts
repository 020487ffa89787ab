import type { ViewStyle } from 'react-native'

/** Fills a view with colours that blend, written as in a style sheet of the web. */
export const gradient = (colours: string): ViewStyle => ({ experimental_backgroundImage: colours })
