/*
 * Draws an option as a bar that is filled to its share of the votes. Its text is drawn twice, dark
 * over the whole bar and white in the filled part, which clips it, so a letter can change colour
 * where the filling ends. With `onTap` the bar is a radio button, without it an image whose label
 * says the text and the share.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'

type Props = {
  text: string
  count: number
  total: number
  /** Whoever votes reads all of it. */
  maxLines?: number
  /**
   * Frames the bar. Screen readers hear it as the checked state if the bar can be tapped,
   * otherwise as words in the label.
   */
  isChosen?: boolean
  /** Lets the person choose it. */
  onTap?: () => void
}

/** One option of a poll, filled as far as its share of the votes. */
export function WidgetForm({ text, count, total, maxLines, isChosen = false, onTap }: Props) {
  const styles = useStyles()
  // The largest of the three keeps the share between 0 and 100: 3 of 8 is 37.5, shown as "38 %", 0
  // of 0 is 0, and 5 votes with a total of 4 give 100.
  const share = (count / Math.max(total, count, 1)) * 100
  const percent = `${Math.round(share)} %`
  const [Bar, role] = onTap ? ([CustomOnTap, 'radio'] as const) : ([View, 'img'] as const)
  const draw = (color?: Tint) => (
    <>
      <AppText color={color} numberOfLines={maxLines} style={styles.text}>
        {text}
      </AppText>
      <AppText color={color}>{percent}</AppText>
    </>
  )
  // The white line has to be as wide as the whole bar for both texts to coincide. At a share of 25
  // it is 400 % of a quarter, which is the full width. A share of 0 is left out, as it would
  // divide by zero.
  return (
    <Bar
      accessible
      role={role}
      aria-checked={onTap && isChosen}
      aria-label={`${text}, ${percent}${isChosen && !onTap ? ', pilihan Anda' : ''}`}
      onTap={onTap}
      style={[styles.bar, isChosen && styles.chosen]}
    >
      <View style={styles.line}>{draw()}</View>
      {share > 0 && (
        // The same line once more, in light letters as far as the bar is filled.
        <View aria-hidden style={[styles.filled, { width: `${share}%` }]}>
          <View style={[styles.line, { width: `${10_000 / share}%` }]}>{draw('white')}</View>
        </View>
      )}
    </Bar>
  )
}

/**
 * The transparent border has the width of the coloured one, so choosing an option doesn't move its
 * text.
 */
const useStyles = themed((colors) => ({
  bar: {
    minHeight: 44,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: Sizes.radiusLarge,
    borderColor: 'transparent',
    backgroundColor: colors.surfaceTint,
  },
  chosen: { borderColor: colors.primary },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.size12,
  },
  text: { flex: 1 },
  filled: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.primary,
  },
}))
