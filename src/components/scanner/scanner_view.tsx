/*
 * Shows the back camera and passes the QR codes it lets through to onScanned, one at a time.
 * ScannerView and readPicture wait on the same module-level reader, so live scanning and stored
 * pictures share one preparation. Scanner then follows the camera permission: a black area while
 * it is unknown or unasked, a notice while it is refused, the camera once it is granted. Two refs
 * hold back repeated reads.
 */
import { useEffect, useRef } from 'react'
import { AppState, Linking, StyleSheet, View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useAwakeScreen } from '@/platform/awake'
import { loadPage } from '@/platform/page_code'
import { CameraView, prepareReader, readCode, useCameraPermissions } from '@/platform/qr_reader'
import { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const reader = new Remote(() => loadPage(prepareReader))

/** The text of a QR code in a picture, or nothing. */
export async function readPicture(picture: { uri: string }) {
  await reader.certain()
  return readCode(picture)
}

/** Time to read why a card was refused, and to take it away. Another one is read at once. */
const REST = 3000

export type ScannerProps = {
  hint?: string
  /** Heads the notice that the camera may not be used. */
  denied?: string
  /** The next code is read once this has ended, so a dialog or page that it waits for holds the camera. */
  onScanned: (code: string) => unknown
}

export default function ScannerView(props: ScannerProps) {
  return <RemoteView data={reader}>{() => <Scanner {...props} />}</RemoteView>
}

function Scanner({ hint, denied = 'no Permission', onScanned }: ScannerProps) {
  const styles = useStyles()
  useAwakeScreen()
  // A ref, not state: the camera can report again before the next render, and a ref shows that
  // call the new value at once.
  const isBusy = useRef(false)
  const last = useRef({ code: '', at: 0 })
  const read = async ({ data: code }: { data: string }) => {
    // The same code is ignored for REST after its handling ended: finished at 10000, it is dropped
    // at 12999 and read again at 13000. A different code passes, and the initial time of 0 holds
    // nothing back.
    const isHeld = code === last.current.code && Date.now() - last.current.at < REST
    if (isBusy.current || isHeld) return
    isBusy.current = true
    try {
      await onScanned(code)
    } finally {
      // The rest is counted from the end of onScanned, so a dialog left open for ten seconds is
      // still followed by the full three. Being in finally, this also frees the scanner when
      // onScanned throws.
      last.current = { code, at: Date.now() }
      isBusy.current = false
    }
  }
  const [permission, ask, look] = useCameraPermissions()
  // Reduced to a boolean so that the effect below asks when the status changes, not whenever a new
  // permission object arrives.
  const isUnasked = permission?.status === 'undetermined'
  useEffect(() => {
    if (isUnasked) ask()
  }, [isUnasked, ask])
  useEffect(() => {
    // Back from the phone's settings, where the camera may have been allowed.
    const listener = AppState.addEventListener('change', (state) => state === 'active' && look())
    return () => listener.remove()
  }, [look])

  if (!permission || isUnasked) return <View style={styles.scanner} />
  // Once the system no longer shows its own prompt, asking would do nothing, so the button opens
  // the settings instead; the listener above picks up the answer on return.
  if (!permission.granted)
    return <NoCamera title={denied} onAsk={permission.canAskAgain ? ask : Linking.openSettings} />
  return (
    <View style={styles.scanner}>
      <CameraView
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={read}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.window}>
        {corners.map((corner) => (
          <View key={corner} style={[styles.corner, styles[corner]]} />
        ))}
      </View>
      {hint && (
        <AppText variant="bodyLarge" style={styles.hint}>
          {hint}
        </AppText>
      )}
    </View>
  )
}

function NoCamera({ title, onAsk }: { title: string; onAsk: () => unknown }) {
  const styles = useStyles()
  return (
    <View style={[styles.scanner, styles.notice]}>
      <AppText variant="headlineLarge" style={styles.noticeText}>
        {title}
      </AppText>
      <AppText style={styles.noticeText}>Izinkan akses kamera untuk memindai kode QR</AppText>
      <CustomButtonPrimary label="Izinkan Kamera" onPressed={onAsk} />
    </View>
  )
}

const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const

/**
 * The dimming around the window is its own shadow, spread 2000px outwards at alpha 80 hex, about
 * half; overflow on scanner clips it. The keys of the four corners must match the names in
 * corners.
 */
const useStyles = themed((colors) => ({
  scanner: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
  window: {
    width: '70%',
    maxHeight: '85%',
    aspectRatio: 1,
    borderRadius: Sizes.radiusMedium,
    boxShadow: `0 0 0 2000px ${colors.black}80`,
  },
  corner: { position: 'absolute', width: Sizes.size44, height: Sizes.size44, borderColor: colors.white },
  topLeft: { top: 0, left: 0, borderTopWidth: 5, borderLeftWidth: 5, borderTopLeftRadius: Sizes.radiusMedium },
  topRight: { top: 0, right: 0, borderTopWidth: 5, borderRightWidth: 5, borderTopRightRadius: Sizes.radiusMedium },
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderBottomWidth: 5,
    borderLeftWidth: 5,
    borderBottomLeftRadius: Sizes.radiusMedium,
  },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: 5,
    borderRightWidth: 5,
    borderBottomRightRadius: Sizes.radiusMedium,
  },
  hint: {
    position: 'absolute',
    top: `${100 / 7}%`,
    paddingHorizontal: Sizes.size20,
    color: colors.white,
    textAlign: 'center',
  },
  notice: { gap: Sizes.size16, padding: Sizes.size40 },
  noticeText: { color: colors.white, textAlign: 'center' },
}))
