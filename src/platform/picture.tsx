import { Image } from 'expo-image'
import { type ImageRequireSource, StyleSheet } from 'react-native'

export type PictureProps = {
  /** An address, or a picture that came with the app. */
  source: string | ImageRequireSource
  fit?: 'cover' | 'contain'
  alignment?: 'top' | 'center'
  /** Hears how large the picture itself is. */
  onLoad?: (size: { width: number; height: number }) => void
  onError?: () => void
}

/** Fills its place. Decoded at the size shown and kept on the phone. */
export function Picture({ source, fit = 'cover', alignment = 'center', onLoad, onError }: PictureProps) {
  return (
    <Image
      source={source}
      contentFit={fit}
      contentPosition={alignment}
      onLoad={({ source }) => onLoad?.(source)}
      onError={onError}
      style={StyleSheet.absoluteFill}
    />
  )
}
