import { Image } from 'expo-image'
import { useContext } from 'react'
import { type ImageRequireSource, Image as PlainImage, StyleSheet } from 'react-native'
import { IsCaptured } from './captured'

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
  // Android keeps the others where only the screen can draw them.
  if (useContext(IsCaptured))
    return (
      <PlainImage
        source={typeof source === 'string' ? { uri: source } : source}
        resizeMode={fit}
        fadeDuration={0}
        onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)}
        onError={onError}
        style={plain}
      />
    )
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

const plain = { ...StyleSheet.absoluteFill, width: '100%', height: '100%' } as const
