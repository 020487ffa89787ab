/*
 * A text field that hides what is typed until the button at its end is tapped. It only holds
 * whether the text is hidden; value, checks and focus stay with the text field that it wraps.
 */
import { useState } from 'react'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { withoutBlanks, withoutEmoji } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { CustomTextField, type CustomTextFieldProps } from './custom_text_field'

/** Give `autoComplete="new-password"` where a password is chosen. */
export function CustomPasswordTextField(props: CustomTextFieldProps) {
  const [isHidden, setHidden] = useState(true)
  // The caller's props come last and replace the defaults above them. A list of formatters that is
  // passed in replaces both of these, so blanks would then be let through unless it removes them,
  // too.
  return (
    <CustomTextField
      infoText="8 karakter alfanumerik dengan huruf kecil dan besar"
      autoCapitalize="none"
      autoComplete="current-password"
      inputFormatters={[withoutEmoji, withoutBlanks]}
      secureTextEntry={isHidden}
      prefixIcon={<Icon name="key" color="primary" />}
      suffixIcon={
        <CustomOnTap
          aria-label={isHidden ? 'Tampilkan kata sandi' : 'Sembunyikan kata sandi'}
          onTap={() => setHidden(!isHidden)}
          hitSlop={14}
        >
          <Icon name={isHidden ? 'eye' : 'eye-fill'} size={Sizes.size20} color="primary" />
        </CustomOnTap>
      }
      {...props}
    />
  )
}
