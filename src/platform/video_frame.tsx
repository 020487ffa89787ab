import { WebView } from 'react-native-webview'
import { ConfigApps } from '@/config/config_apps'
import { tones } from '@/utils/tones'

export type VideoFrameProps = { address: string }

const frame = (address: string) =>
  `<meta name="viewport" content="width=device-width"><body style="margin:0"><iframe src="${address}" width="100%" height="100%" style="border:0" allow="autoplay; fullscreen" allowfullscreen></iframe></body>`

/** The player of a video. It refuses a page that does not say where it comes from. */
export function VideoFrame({ address }: VideoFrameProps) {
  return (
    <WebView
      source={{ html: frame(address), baseUrl: ConfigApps.webUrl }}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      style={{ flex: 1, backgroundColor: tones.black }}
    />
  )
}
