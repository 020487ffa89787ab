import type { PictureProps } from './picture'

/** The browser fetches a picture when it is near the screen, and keeps it. */
export function Picture({ source, fit = 'cover', alignment = 'center', onLoad, onError }: PictureProps) {
  // Pictures of the app are objects that read as their address.
  return (
    <img
      src={`${source}`}
      alt=""
      loading="lazy"
      decoding="async"
      draggable={false}
      onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => onLoad?.({ width, height })}
      onError={onError}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, objectPosition: alignment }}
    />
  )
}
