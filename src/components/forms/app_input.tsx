import { type Ref, useContext } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { keepCaret } from '@/platform/caret'
import { isHeld, Place } from '@/utils/place'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'

export type AppInputProps = TextInputProps & {
  hint?: string
  ref?: Ref<TextInput>
  /** One line, and as many more as are written. */
  isGrowing?: boolean
}

/** What is typed into, without a frame: that is drawn by the field or the search around it. */
export function AppInput({
  hint,
  isGrowing,
  multiline = isGrowing,
  value,
  style,
  onChangeText,
  ...rest
}: AppInputProps) {
  const place = useContext(Place)
  const styles = useStyles()
  const { text } = useTheme()
  return (
    <TextInput
      placeholder={hint}
      placeholderTextColor={styles.hint.color}
      multiline={multiline}
      // Of a text in lines, browsers would join the last word of each with the first of the next.
      value={multiline ? value : value?.replaceAll('\n', ' ')}
      // Phones would make words of names, codes and addresses.
      autoCorrect={!rest.inputMode && !rest.autoCapitalize && rest.role !== 'searchbox'}
      onChange={keepCaret}
      // Browsers know it by this name.
      blurOnSubmit={rest.submitBehavior && rest.submitBehavior !== 'submit'}
      onChangeText={(text) => (rest.role === 'searchbox' || !isHeld(place)) && onChangeText?.(text)}
      style={[text.bodyLarge, styles.input, multiline && styles.long, isGrowing && styles.growing, style]}
      {...rest}
    />
  )
}

const HEIGHT = 48
/** A line is that much higher than its letters. */
const LINE = 1.36

const useStyles = themed((colors) => ({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    paddingVertical: Sizes.size12,
    color: colors.onSurface,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  long: { minHeight: Sizes.size100, textAlignVertical: 'top' },
  growing: { minHeight: HEIGHT, paddingVertical: (HEIGHT - FontSize.size14 * LINE) / 2 },
  hint: { color: colors.inverseSurface },
}))
