import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AboveKeyboard } from '@/platform/above_keyboard'
import { Appear } from '@/platform/motion'
import { type Message, overlay } from '@/utils/overlay'
import { usePullDown } from '@/utils/pull_down'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { message: Message; isShown: boolean }

/** Stands above the keyboard and the bars at the bottom of the page. */
export const Snackbar = observer(function Snackbar({ message: { kind, text }, isShown }: Props) {
  const styles = useStyles()
  const { bottom } = useSafeAreaInsets()
  const { pulled, handle } = usePullDown(() => {
    overlay.message = undefined
  })
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text])
  return (
    <AboveKeyboard style={styles.place}>
      <Appear
        isShown={isShown}
        isRising
        style={{ marginBottom: Math.max(bottom, ...overlay.bottomBars.map(({ height }) => height)) }}
      >
        <View
          role="alert"
          aria-hidden={!isShown}
          style={[styles.bar, styles[kind], { transform: [{ translateY: pulled }] }]}
          {...handle}
        >
          {kind === 'success' && <Icon name="done" color="white" />}
          <AppText variant="bodyLarge" style={styles.text}>
            {text}
          </AppText>
        </View>
      </Appear>
    </AboveKeyboard>
  )
})

const useStyles = themed((colors) => ({
  place: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    margin: Sizes.size20,
    padding: 16,
    borderRadius: 10,
  },
  failed: { backgroundColor: colors.error },
  general: { backgroundColor: colors.black },
  success: { backgroundColor: colors.saved },
  text: { flex: 1, color: colors.pureWhite, fontWeight: '600' },
}))
