/*
 * A text input bound to a form field, with its frame, label and optional icons. What is typed
 * passes through the formatters and the length limit before the field takes it, and the input
 * shows the field's value again. Focus is kept here only to draw the box.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import type { InputFormatter } from '@/utils/input_formatters'
import { AppInput, type AppInputProps } from './app_input'
import { FormField, type FormFieldProps, inputOf, spoken, useBoxStyles } from './form_field'

export type CustomTextFieldProps = Omit<AppInputProps, 'value' | 'onChangeText' | 'editable' | 'onFocus' | 'onBlur'> &
  FormFieldProps<string> & {
    enabled?: boolean
    onChanged?: (text: string) => void
    onLeave?: () => void
    /** Applied in this order to what is typed. */
    inputFormatters?: InputFormatter[]
    prefixIcon?: ReactNode
    suffixIcon?: ReactNode
  }

export const CustomTextField = observer(function CustomTextField({
  field,
  infoText,
  isRequired,
  enabled = true,
  onChanged,
  onLeave,
  inputFormatters = [],
  maxLength = Infinity,
  prefixIcon,
  suffixIcon,
  ...rest
}: CustomTextFieldProps) {
  const [isFocused, setFocused] = useState(false)
  const box = useBoxStyles(field, enabled, isFocused)
  const change = (typed: string) => {
    // Each formatter gets the result of the one before it, and the limit below counts only what
    // they leave.
    const text = inputFormatters.reduce((text, format) => format(text), typed)
    // A pasted text is cut once it is tidied, and one key too many pushes nothing out.
    const isFull = field.value.length === maxLength && text.length === maxLength + 1
    // With a limit of 5 and 12345 held, a 9 typed after the 2 gives 129345: the old text stays,
    // where a plain cut would make it 12934. Without a limit, Infinity never matches a length and
    // slice keeps everything.
    field.set(isFull ? field.value : text.slice(0, maxLength))
    // Passes on what the field holds now, not what was typed; it is called also where the key was
    // refused.
    onChanged?.(field.value)
  }
  return (
    <FormField field={field} infoText={infoText} isRequired={isRequired}>
      <View style={box}>
        {prefixIcon}
        <AppInput
          {...spoken(field)}
          ref={inputOf(field).hold}
          // It stands for nothing yet: a 5 typed before it would be 50.
          selectTextOnFocus={field.value === '0'}
          {...rest}
          value={field.value}
          onChangeText={change}
          editable={enabled}
          onFocus={() => setFocused(true)}
          onBlur={() => {
            setFocused(false)
            onLeave?.()
          }}
        />
        {suffixIcon}
      </View>
    </FormField>
  )
})
