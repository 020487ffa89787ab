/*
 * Draws one message over the page and has its text announced. Open dialogs and bottom bars, read
 * from the shared `overlay`, decide where it stands. A tap or a pull clears `overlay.message`,
 * while `isShown` from the parent drives the appearing and leaving.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AboveKeyboard } from '@/platform/above_keyboard'
import { announce } from '@/platform/announce'
import { Appear } from '@/platform/motion'
import { type Message, overlay } from '@/utils/overlay'
import { usePullDown } from '@/utils/pull_down'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { message: Message; isShown: boolean }

/** Leaves the keyboard and the buttons at the bottom of the page or the dialog free. */
export const Snackbar = observer(function Snackbar({ message, isShown }: Props) {
  // `kind` also names the style of the bar, so each kind needs an entry of that name in
  // `useStyles`.
  const { kind, text } = message
  const styles = useStyles()
  // One open dialog whose place is not 'free' is enough to send the message to the top.
  const isAtTop = message.isAtTop || overlay.dialogs.some(({ place }) => place !== 'free')
  const { top, bottom } = useSafeAreaInsets()
  // Bars of 56 and 40 take 96. With a bottom inset of 34 the margin becomes 96, the larger of the
  // two and not their sum; without bars it is 34.
  const taken = overlay.bottomBars.reduce((sum, { height }) => sum + height, 0)
  const close = () => {
    overlay.message = undefined
  }
  const { pulled, handle } = usePullDown(close)
  // Tied to the text, so a redraw, such as when a bar changes its height, does not announce it
  // again.
  useEffect(() => announce(text, true), [text])
  return (
    <AboveKeyboard style={[styles.place, isAtTop && styles.atTop]}>
      <Appear
        isShown={isShown}
        isRising={!isAtTop}
        style={isAtTop ? { marginTop: top } : { marginBottom: Math.max(bottom, taken) }}
      >
        {/* Whoever taps it wants what stands below. */}
        <Pressable
          focusable={false}
          onPress={close}
          role="alert"
          aria-hidden={!isShown}
          style={[styles.bar, styles[kind], { transform: [{ translateY: pulled }] }]}
          {...handle}
        >
          {kind === 'success' && <Icon name="done" color="white" />}
          <AppText variant="bodyLarge" style={styles.text}>
            {text}
          </AppText>
        </Pressable>
      </Appear>
    </AboveKeyboard>
  )
})

/**
 * `place` covers the whole screen, and `box-none` lets touches beside the bar reach the page.
 */
const useStyles = themed((colors) => ({
  place: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  atTop: { justifyContent: 'flex-start' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    margin: Sizes.size20,
    padding: 16,
    borderRadius: Sizes.radiusMedium,
  },
  failed: { backgroundColor: colors.error },
  // The line shows where it ends on a dark page.
  general: { backgroundColor: colors.black, boxShadow: `0 0 0 1px ${colors.surfaceTint}` },
  success: { backgroundColor: colors.saved },
  text: { flex: 1, color: colors.pureWhite, fontWeight: '600' },
}))
