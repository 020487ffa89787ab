import { useRef, useState } from 'react'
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

/** Android's own way to name an app: `intent://pay#Intent;scheme=wallet;S.browser_fallback_url=https%3A%2F%2Fa.test;end`. */
function readIntent(address: string) {
  const [place = '', ...intent] = address.split('#Intent;')
  const find = (name: string) => new RegExp(`(?:^|;)${name}=([^;]+)`).exec(intent.join())?.[1] ?? ''
  return { app: place.replace(/^intent:/i, `${find('scheme')}:`), page: find('S.browser_fallback_url') }
}

/** Wallets and banks have apps of their own. Without them the page says what to do, or names another one. */
async function openOutside(address: string) {
  const { app, page } = readIntent(address)
  if (isOwnCode(app)) return
  try {
    await Linking.openURL(app)
  } catch {
    return decodeURIComponent(page)
  }
}

/** The page on which somebody pays. */
export function PaymentView({ address }: { address: string }) {
  const styles = useStyles()
  const [progress, setProgress] = useState(0)
  const [turn, setTurn] = useState(0)
  const view = useRef<WebView>(null)
  const leave = async (to: string) => {
    const page = await openOutside(to)
    // The view would not take the same address twice, and a new one would have forgotten the payment.
    if (page && isPage(page)) view.current?.injectJavaScript(`location.href = ${JSON.stringify(page)}; true`)
  }
  return (
    <View style={styles.page}>
      <WebView
        key={turn}
        ref={view}
        source={{ uri: address }}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isPage(url)) return true
          leave(url)
          return false
        }}
        allowFileAccess={false}
        // The next person on this phone is nobody that it knows.
        incognito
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
