import { Image } from 'expo-image'
import { type ImageRequireSource, StyleSheet } from 'react-native'

export type PictureProps = {
  /** An address, or a picture that came with the app. */
  source: string | ImageRequireSource
  fit?: 'cover' | 'contain'
  alignment?: 'top' | 'center'
  onLoad?: () => void
  onError?: () => void
}

/** Fills its place. Decoded at the size shown and kept on the phone. */
export function Picture({ source, fit = 'cover', alignment = 'center', ...events }: PictureProps) {
  return (
    <Image source={source} contentFit={fit} contentPosition={alignment} style={StyleSheet.absoluteFill} {...events} />
  )
}
