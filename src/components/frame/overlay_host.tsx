/*
 * Stacks dialogs, a message and the loading indicator above the app, as the shared overlay state
 * dictates. Items that leave that state stay drawn for a moment so they can animate out, but only
 * the topmost live layer can be reached. A layer whose content throws is closed on its own, and
 * the app below carries on.
 */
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
import { type Layer, type Message, noteTouch, overlay, screenView } from '@/utils/overlay'
import { isMeant, Place } from '@/utils/place'
import { themed } from '@/utils/theme'
import { pause } from '@/utils/utility'
import { Snackbar } from './snackbar'

/**
 * The infinite id sorts it above every dialog, and its React key stays the same however often
 * loading starts.
 */
const loading: Layer = {
  id: Number.POSITIVE_INFINITY,
  place: 'centre',
  content: <LoadingIndicator />,
  dismiss: LoadingUtils.leave,
}

/** Out of reach for fingers, keys and screen readers while something stands above. */
export const covered = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered })

/** The app, and above it dialogs and messages, the newest on top. */
export const OverlayHost = observer(function OverlayHost({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const { dialogs, message, hint } = overlay
  const isLoading = overlay.loading > 0
  const above = useLingering<Layer | Message>([
    ...dialogs,
    ...(message ? [message] : []),
    ...(isLoading ? [loading] : []),
  ])
  // Taken from the live items, not the lingering ones: once the last dialog closes, the app can be
  // used again while that dialog still fades. A message never counts, so it does not block the
  // app.
  const top = isLoading ? loading : dialogs.at(-1)
  return (
    <View ref={screenView} onStartShouldSetResponderCapture={noteTouch} style={styles.fill}>
      <View style={styles.fill} {...covered(!!top)}>
        {children}
        {hint}
      </View>
      {above.flatMap((shown, index) => {
        const { item, isShown } = shown
        // Below the veil of a question nobody could read why it comes again.
        if ('text' in item)
          return [veilOf(above[index + 1]), <Snackbar key={item.id} message={item} isShown={isShown} />]
        // For dialog A, a message and dialog B, the order drawn is veil A, A, veil B, message, B.
        // The message has already drawn B's veil, so B must not add a second one.
        const before = above[index - 1]
        return [
          !(before && 'text' in before.item) && veilOf(shown),
          <LayerView key={item.id} layer={item} isTop={item === top} isShown={isShown} />,
        ]
      })}
    </View>
  )
})

type Shown = { item: Layer | Message; isShown: boolean }

/** Dims what a dialog covers. */
const veilOf = (shown?: Shown) =>
  shown &&
  'place' in shown.item &&
  shown.item.place !== 'free' && <Veil key={`veil ${shown.item.id}`} isShown={shown.isShown} />
const Veil = ({ isShown }: Pick<Shown, 'isShown'>) => <Appear aria-hidden isShown={isShown} style={useStyles().veil} />

function LayerView({ layer, isTop, isShown }: { layer: Layer; isTop: boolean; isShown: boolean }) {
  const styles = useStyles()
  const { place, content, dismiss, onTapBeside } = layer
  // The same id is given to the content as its Place and used to judge whether a tap beside it was
  // meant for this layer.
  const id = `${layer.id}`
  return (
    <ModalLayer
      role="dialog"
      onBack={dismiss}
      style={[StyleSheet.absoluteFill, !isShown && styles.leaving]}
      {...covered(!isTop)}
    >
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={(event) => isMeant(id, event) && onTapBeside?.()}
        style={StyleSheet.absoluteFill}
      />
      <AboveKeyboard style={styles.free}>
        <Appear isShown={isShown} isRising={place === 'bottom'} style={styles[place]}>
          <LayerGuard onBroken={layer.close}>
            <Place value={id}>{content}</Place>
          </LayerGuard>
        </Appear>
      </AboveKeyboard>
    </ModalLayer>
  )
}

/** A layer that breaks closes; without this the whole app would end with it. */
class LayerGuard extends Component<{ onBroken?: () => void; children: ReactNode }> {
  override state = { isBroken: false }
  static getDerivedStateFromError = () => ({ isBroken: true })

  /**
   * The content is already gone when this runs. The loading layer has no close, so there only the
   * report and the message follow.
   */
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
  // What was last drawn as settled; anything in it that is missing from the new items is on its
  // way out.
  const [seen, setSeen] = useState(items)
  const isSettled = seen.length === items.length && seen.every((item, index) => item === items[index])
  // Runs after every render. The cleanup cancels the earlier wait, so an outdated list is never
  // stored; once both lists match, it stops.
  useEffect(() => {
    if (isSettled) return
    let isCurrent = true
    pause(APPEARS_IN).then(() => isCurrent && setSeen(items))
    return () => {
      isCurrent = false
    }
  })
  const gone = seen.filter((item) => !items.includes(item))
  // Sorting by id puts a leaving item back in its old place: 3 and 7 with 5 just gone give 3, 5,
  // 7.
  return [...items, ...gone]
    .sort((one, other) => one.id - other.id)
    .map((item) => ({ item, isShown: !gone.includes(item) }))
}

/**
 * With box-none the containers ignore touches themselves, so a tap beside the content reaches the
 * Pressable behind it. The 80 added to the veil's colour is a hex alpha of about one half.
 */
const useStyles = themed((colors) => ({
  fill: { flex: 1 },
  leaving: { pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none', backgroundColor: `${colors.black}80` },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  bottom: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  free: { flex: 1, pointerEvents: 'box-none' },
}))
