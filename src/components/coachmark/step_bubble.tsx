/*
 * Explains one control of a tour: it dims the screen except for a hole around the control and puts
 * a card with buttons beside it. All places are worked out from the measured `rect` and `screen`,
 * and the half of the screen in which the control lies decides whether the card goes below or
 * above. Every way out ends in `onClose`, whose answer tells the caller how the step ended.
 */
import { when } from 'mobx'
import { useEffect } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Appear } from '@/platform/motion'
import { SvgView } from '@/platform/svg_view'
import type { Rect } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  description: string
  isLast: boolean
  /** The control, and the screen on which it stands. */
  rect: Rect
  screen: Rect
  /** Whether the control has left the screen. */
  isGone: () => boolean
  /**
   * 'next' asks for the following step and 'left' says that the control went away. No answer means
   * that the person skipped the tour or closed its last step.
   */
  onClose: (answer?: 'next' | 'left') => void
}

/** Explains a control beside it, while the rest of the screen is dim. */
export function StepBubble({ title, description, isLast, rect, screen, isGone, onClose }: Props) {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  // biome-ignore lint/correctness/useExhaustiveDependencies: one bubble is for one control
  useEffect(() => when(isGone, () => onClose('left')), [])

  const space = Sizes.size5
  // The hole is wider than the control on each side: with a space of 5, a control at x 100 that is
  // 40 wide gets a hole from 95 to 145.
  const light = {
    left: rect.x - space,
    top: rect.y - space,
    width: rect.width + 2 * space,
    height: rect.height + 2 * space,
  }
  // The card goes where there is more room. On a screen 800 high, a control with its middle at 120
  // lies above 400, so the card stands below it.
  const isBelow = rect.y + rect.height / 2 < screen.height / 2
  // The height of the empty block that pushes the card past the hole. The insets are taken off
  // because the padding already adds them: a hole ending at 145 under an inset of 40 leaves 105.
  // Above, it is counted from the lower edge.
  const taken = isBelow ? light.top + light.height - insets.top : screen.height - light.top - insets.bottom
  const goOn = () => onClose(isLast ? undefined : 'next')
  return (
    <>
      <View style={styles.veil}>
        <SvgView xml={veil(light)} width="100%" height="100%" />
      </View>
      <Pressable aria-hidden tabIndex={-1} onPress={goOn} style={[styles.light, light]} />
      <View style={[styles.place, !isBelow && styles.above, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={[styles.taken, { height: Math.max(0, taken) }]} />
        <Appear isGrowing style={[styles.bubble, !isBelow && styles.above]}>
          <View style={styles.card}>
            <AppText role="heading" color="primary" style={styles.title}>
              {title}
            </AppText>
            <AppText>{description}</AppText>
          </View>
          <View style={styles.buttons}>
            {!isLast && <TextButton label="Lewati" onTap={() => onClose()} />}
            <View style={styles.main}>
              <TextButton label={isLast ? 'Tutup' : 'Selanjutnya'} onTap={goOn} />
            </View>
          </View>
        </Appear>
      </View>
    </>
  )
}

function TextButton({ label, onTap }: { label: string; onTap: () => void }) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.button}>
      <AppText color="white" style={styles.label}>
        {label}
      </AppText>
    </CustomOnTap>
  )
}

/** All of any screen but a place with round corners. */
function veil({ left, top, width, height }: { left: number; top: number; width: number; height: number }) {
  // Draws two shapes in one path, and `evenodd` leaves the inner one unpainted. The inner one
  // starts behind its upper left corner and runs clockwise. With a width of 50 and a radius of 8,
  // each straight side is 50 - 16 = 34 long, and the way back has the negative length -34.
  const r = Sizes.size8
  const corner = (x: number, y: number) => `a${r} ${r} 0 0 1 ${x} ${y}`
  const right = `h${width - 2 * r}${corner(r, r)}`
  const down = `v${height - 2 * r}${corner(-r, r)}`
  const back = `h${2 * r - width}${corner(-r, -r)}`
  const up = `v${2 * r - height}${corner(r, -r)}`
  const path = `M0 0H9999V9999H0ZM${left + r} ${top}${right}${down}${back}${up}Z`
  return `<svg xmlns="http://www.w3.org/2000/svg"><path fill-rule="evenodd" fill-opacity=".75" d="${path}"/></svg>`
}

/**
 * `above` reverses both columns: the empty block moves to the lower edge, and the buttons go over
 * the card, which so stays next to the control. `taken` may shrink, so that a long text still
 * finds room.
 */
const useStyles = themed((colors) => ({
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  light: { position: 'absolute' },
  place: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  above: { flexDirection: 'column-reverse' },
  taken: { flexShrink: 1, pointerEvents: 'none' },
  bubble: { width: '80%', marginVertical: Sizes.size8 },
  card: {
    gap: Sizes.size7,
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.size10,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
  title: { fontWeight: '600' },
  buttons: { flexDirection: 'row' },
  main: { marginLeft: 'auto' },
  button: { minHeight: 44, justifyContent: 'center' },
  // Keeps the text apart from those of the page behind it.
  label: {
    paddingVertical: Sizes.size6,
    paddingHorizontal: Sizes.size16,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundColor: colors.night,
    fontWeight: '700',
  },
}))
