import { useWindowDimensions } from 'react-native'

/** Browsers on a desk show the app as wide as a phone; the page's style sheet says the same. */
const PHONE = 430

export function useScreenSize() {
  const { width, height } = useWindowDimensions()
  return { width: Math.min(width, PHONE), height }
}
