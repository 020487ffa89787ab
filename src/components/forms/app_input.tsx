import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { keepCaret } from '@/platform/caret'
import { Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'

export type AppInputProps = TextInputProps & { hint?: string; ref?: Ref<TextInput> }

/** What is typed into, without a frame: that is drawn by the field or the search around it. */
export function AppInput({ hint, multiline, style, ...rest }: AppInputProps) {
  const styles = useStyles()
  const { text } = useTheme()
  return (
    <TextInput
      placeholder={hint}
      placeholderTextColor={styles.hint.color}
      multiline={multiline}
      onChange={keepCaret}
      style={[text.bodyLarge, styles.input, multiline && styles.long, style]}
      {...rest}
    />
  )
}

const useStyles = themed((colors) => ({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingVertical: Sizes.size12,
    color: colors.onSurface,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  long: { minHeight: Sizes.size100, textAlignVertical: 'top' },
  hint: { color: colors.inverseSurface },
}))
