import { useState } from 'react'
import { Linking, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { ProgressBar } from '@/components/label/progress_bar'
import { FailedNotice } from '@/components/loading/failed_notice'
import { themed } from '@/utils/theme'

/** What such a page may lead to inside the app. A file or a script of its own has no business there. */
const isPage = (address: string) => /^(https?|about):/i.test(address)
const isOwnCode = (address: string) => /^(file|javascript|data|blob|content|chrome):/i.test(address)

/** Android would pass on the permissions that the app has. */
const WITHOUT_CAMERA = "Object.defineProperty(navigator, 'mediaDevices', { value: undefined }); true"

/** Wallets and banks have apps of their own. Without them the page says what to do. */
const openOutside = (address: string) => Linking.openURL(address).catch(() => {})

/** The page on which somebody pays. */
export function PaymentView({ address }: { address: string }) {
  const styles = useStyles()
  const [progress, setProgress] = useState(0)
  const [turn, setTurn] = useState(0)
  return (
    <View style={styles.page}>
      <WebView
        key={turn}
        source={{ uri: address }}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isPage(url)) return true
          if (!isOwnCode(url)) openOutside(url)
          return false
        }}
        allowFileAccess={false}
        mediaCapturePermissionGrantType="deny"
        injectedJavaScriptBeforeContentLoaded={WITHOUT_CAMERA}
        injectedJavaScriptBeforeContentLoadedForMainFrameOnly={false}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        pullToRefreshEnabled
        setSupportMultipleWindows={false}
        onLoadProgress={({ nativeEvent }) => setProgress(nativeEvent.progress)}
        renderError={() => (
          <FailedNotice error="Halaman pembayaran tidak dapat dibuka" onRetry={() => setTurn(turn + 1)} />
        )}
      />
      {progress < 1 && (
        <View style={styles.progress}>
          <ProgressBar value={progress} max={1} />
        </View>
      )}
    </View>
  )
}

const useStyles = themed(() => ({
  page: { flex: 1 },
  progress: { position: 'absolute', top: 0, right: 0, left: 0 },
}))
