import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { Wheel } from '@/components/loading/wheel'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormField, type FormFieldProps, inputOf, spoken, useBoxStyles } from './form_field'

export type PickerFieldProps<T> = FormFieldProps<T> & { hint?: string; enabled?: boolean }
type Props<T> = PickerFieldProps<T> & {
  /** What is chosen, in words. */
  text?: string
  icon: IconName
  isLoading?: boolean
  /** Lets the person choose; a menu can open under `view`. */
  onTap: (view: View | null) => void
  /** Follows when the person empties the field, which nobody can do with one that is required. */
  onEmptied?: () => void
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
  onEmptied,
  ...rest
}: Props<T>) {
  const isFixed = !!text && !enabled
  const canBeEmptied = !!text && enabled && !field.isRequired && !rest.isRequired
  const empty = () => {
    field.empty()
    onEmptied?.()
  }
  const box = useBoxStyles(field, enabled)
  const styles = useStyles()
  const view = useRef<View>(null)
  return (
    <FormField field={field} {...rest}>
      <View ref={view} collapsable={false} style={box}>
        <CustomOnTap
          {...spoken(field)}
          ref={inputOf(field).hold}
          role="combobox"
          aria-valuetext={text || undefined}
          aria-busy={isLoading}
          aria-disabled={!enabled}
          onTap={enabled ? () => onTap(view.current) : undefined}
          style={styles.picker}
        >
          <AppText
            variant="bodyLarge"
            aria-hidden={!text}
            color={text ? 'onSurface' : 'inverseSurface'}
            style={styles.text}
          >
            {text || hint}
          </AppText>
          {isLoading && <Wheel size={Sizes.size20} />}
          {!isLoading && !canBeEmptied && !isFixed && <Icon name={icon} size={Sizes.size20} />}
        </CustomOnTap>
        {canBeEmptied && (
          <IconButton
            icon="close"
            size={Sizes.size20}
            color="surface"
            label={`Kosongkan ${field.label}`}
            onTap={empty}
            style={styles.empty}
          />
        )}
      </View>
    </FormField>
  )
})

const useStyles = themed(() => ({
  picker: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  text: { flex: 1, paddingVertical: Sizes.size8 },
  // As large as a finger, with its sign where that of the field was.
  empty: { marginHorizontal: -12 },
}))
