import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { AppText } from '@/components/app_text'
import type { IconName } from '@/components/buttons/button_frame'
import { Icon } from '@/components/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { useTheme } from '@/utils/theme'
import { FormField, type FormFieldProps, spoken, useBoxStyles } from './form_field'

export type PickerFieldProps<T> = FormFieldProps<T> & { hint?: string; enabled?: boolean }
type Props<T> = PickerFieldProps<T> & {
  /** What is chosen, in words. */
  text?: string
  icon: IconName
  isLoading?: boolean
  /** Lets the person choose; a menu can open under `view`. */
  onTap: (view: View | null) => void
}

/** A field whose value is chosen, not typed. */
export const PickerField = observer(function PickerField<T>({
  field,
  text,
  hint = 'Pilih',
  icon,
  enabled = true,
  isLoading = false,
  onTap,
  ...rest
}: Props<T>) {
  const box = useBoxStyles(field, enabled)
  const { colors } = useTheme()
  const view = useRef<View>(null)
  return (
    <FormField field={field} {...rest}>
      <View ref={view} collapsable={false}>
        <CustomOnTap
          {...spoken(field)}
          role="combobox"
          aria-valuetext={text || hint}
          aria-busy={isLoading}
          aria-disabled={!enabled}
          onTap={enabled ? () => onTap(view.current) : undefined}
          style={box}
        >
          <AppText
            variant="bodyLarge"
            color={text ? 'onSurface' : 'inverseSurface'}
            style={{ flex: 1, paddingVertical: Sizes.size8 }}
          >
            {text || hint}
          </AppText>
          {isLoading ? (
            <ActivityIndicator size={Sizes.size20} color={colors.primary} />
          ) : (
            <Icon name={icon} size={Sizes.size20} />
          )}
        </CustomOnTap>
      </View>
    </FormField>
  )
})
