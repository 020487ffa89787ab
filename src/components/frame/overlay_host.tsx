import { observer } from 'mobx-react-lite'
import { Component, type ReactNode, useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { LoadingIndicator } from '@/components/loading/loading_indicator'
import { AboveKeyboard } from '@/platform/above_keyboard'
import { cloud } from '@/platform/cloud/cloud'
import { ModalLayer } from '@/platform/modal_layer'
import { APPEARS_IN, Appear } from '@/platform/motion'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { type Layer, overlay, screenView } from '@/utils/overlay'
import { themed } from '@/utils/theme'
import { pause } from '@/utils/utility'
import { Snackbar } from './snackbar'

const loading: Layer = {
  id: Number.POSITIVE_INFINITY,
  place: 'centre',
  content: <LoadingIndicator />,
  dismiss: LoadingUtils.leave,
}

/** Out of reach for fingers, keys and screen readers while something stands above. */
export const covered = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered })

/** The app, above it the dialogs and the loading overlay, and the message on top. */
export const OverlayHost = observer(function OverlayHost({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const { dialogs, message } = overlay
  const isLoading = overlay.loading > 0
  const layers = useLingering(isLoading ? [...dialogs, loading] : dialogs)
  const messages = useLingering(message ? [message] : [])
  const top = isLoading ? loading : dialogs.at(-1)
  return (
    <View ref={screenView} style={styles.fill}>
      <View style={styles.fill} {...covered(!!top)}>
        {children}
      </View>
      {layers.map(({ item, isShown }) => (
        <LayerView key={item.id} layer={item} isTop={item === top} isShown={isShown} />
      ))}
      {messages.map(({ item, isShown }) => (
        <Snackbar key={item.id} message={item} isShown={isShown} />
      ))}
    </View>
  )
})

function LayerView({ layer, isTop, isShown }: { layer: Layer; isTop: boolean; isShown: boolean }) {
  const styles = useStyles()
  const { place, content, dismiss, onTapBeside } = layer
  return (
    <ModalLayer
      role="dialog"
      onBack={dismiss}
      style={[StyleSheet.absoluteFill, !isShown && styles.leaving]}
      {...covered(!isTop)}
    >
      <Appear isShown={isShown} style={[StyleSheet.absoluteFill, place !== 'free' && styles.dimmed]}>
        <Pressable aria-hidden tabIndex={-1} onPress={onTapBeside} style={styles.fill} />
      </Appear>
      <AboveKeyboard style={styles.free}>
        <Appear isShown={isShown} isRising={place === 'bottom'} style={styles[place]}>
          <LayerGuard onBroken={layer.close}>{content}</LayerGuard>
        </Appear>
      </AboveKeyboard>
    </ModalLayer>
  )
}

/** A layer that breaks closes; without this the whole app would end with it. */
class LayerGuard extends Component<{ onBroken?: () => void; children: ReactNode }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  override componentDidCatch(error: unknown) {
    cloud.reportError(error)
    this.props.onBroken?.()
    MessageUtils.failed('Terjadi kesalahan, silahkan coba lagi')
  }

  override render() {
    return this.state.isBroken ? null : this.props.children
  }
}

/** The items and, until they have been seen to leave, those that have just gone. */
function useLingering<T extends { id: number }>(items: T[]) {
  const [seen, setSeen] = useState(items)
  const isSettled = seen.length === items.length && seen.every((item, index) => item === items[index])
  useEffect(() => {
    if (isSettled) return
    let isCurrent = true
    pause(APPEARS_IN).then(() => isCurrent && setSeen(items))
    return () => {
      isCurrent = false
    }
  })
  const gone = seen.filter((item) => !items.includes(item))
  return [...items, ...gone]
    .sort((one, other) => one.id - other.id)
    .map((item) => ({ item, isShown: !gone.includes(item) }))
}

const useStyles = themed((colors) => ({
  fill: { flex: 1 },
  leaving: { pointerEvents: 'none' },
  dimmed: { backgroundColor: `${colors.black}80` },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  bottom: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  free: { flex: 1, pointerEvents: 'box-none' },
}))
