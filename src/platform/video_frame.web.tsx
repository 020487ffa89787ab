import type { VideoFrameProps } from './video_frame'

export function VideoFrame({ address }: VideoFrameProps) {
  return (
    <iframe title="Video" src={address} allow="autoplay; fullscreen" allowFullScreen style={{ flex: 1, border: 0 }} />
  )
}
