import { type ParamListBase, useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { WebView } from 'react-native-webview'
import { ConfigApps } from '@/config/config_apps'
import { tones } from '@/utils/tones'

export type VideoFrameProps = { address: string }

const WIDE = 'landscape'
const frame = (address: string) =>
  `<meta name="viewport" content="width=device-width"><body style="margin:0"><iframe src="${address}" width="100%" height="100%" style="border:0" allow="autoplay; fullscreen" allowfullscreen></iframe><script>document.onfullscreenchange=()=>ReactNativeWebView.postMessage(document.fullscreenElement?"${WIDE}":"")</script>`

/** The player of a video. It refuses a page that does not say where it comes from. */
export function VideoFrame({ address }: VideoFrameProps) {
  const page = useNavigation<NativeStackNavigationProp<ParamListBase>>()
  return (
    <WebView
      source={{ html: frame(address), baseUrl: ConfigApps.webUrl }}
      // An iPhone's own player fills the screen, and turns with the phone.
      onMessage={({ nativeEvent }) => page.setOptions({ orientation: nativeEvent.data === WIDE ? WIDE : 'portrait' })}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      style={{ flex: 1, backgroundColor: tones.black }}
    />
  )
}
