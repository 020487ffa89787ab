import { useEffect, useRef } from 'react'
import type { VideoFrameProps } from './video_frame'

/** Not every browser can; those that do turn back by themselves. */
type Turning = { lock?: (to: 'landscape') => Promise<void> }

export function VideoFrame({ address }: VideoFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useEffect(() => {
    const turn = () => {
      if (document.fullscreenElement && document.fullscreenElement === frame.current)
        (screen.orientation as Turning | undefined)?.lock?.('landscape').catch(() => {})
    }
    document.addEventListener('fullscreenchange', turn)
    return () => document.removeEventListener('fullscreenchange', turn)
  }, [])
  return (
    <iframe
      ref={frame}
      title="Video"
      src={address}
      allow="autoplay; fullscreen"
      allowFullScreen
      style={{ flex: 1, border: 0 }}
    />
  )
}
