import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { useReveal } from '@/components/scrolled_content'
import type { Field } from '@/utils/form'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export type FormFieldProps<T> = {
  field: Field<T>
  /** Stands below the input. */
  infoText?: string
  /** Marks the label. */
  isRequired?: boolean
}

/** The label above an input, and below it what is wrong or worth knowing. */
export const FormField = observer(function FormField<T>({
  field,
  infoText,
  isRequired = field.isRequired,
  children,
}: FormFieldProps<T> & { children: ReactNode }) {
  const styles = useStyles()
  const view = useRef<View>(null)
  const reveal = useReveal()
  useEffect(() => {
    field.reveal = () => reveal(view.current)
  }, [field, reveal])

  return (
    <View ref={view} style={styles.field}>
      <AppText aria-hidden variant="headlineMedium">
        {field.label}
        {isRequired && <AppText color="error"> *</AppText>}
      </AppText>
      {children}
      {infoText && <AppText color="inverseSurface">{infoText}</AppText>}
      {field.error !== '' && (
        <AppText role="alert" color="error">
          {field.error}
        </AppText>
      )}
    </View>
  )
})

/** What a screen reader says of a field's input. */
export const spoken = <T,>({ label, isRequired, error }: Field<T>) => ({
  'aria-label': label,
  'aria-required': isRequired,
  'aria-invalid': !!error,
  accessibilityHint: error || (isRequired ? 'Wajib diisi' : undefined),
})

/** The line under an input shows its state. */
export function useBoxStyles<T>({ error }: Field<T>, enabled: boolean, isFocused = false) {
  const styles = useStyles()
  return [styles.box, !enabled && styles.disabled, isFocused && styles.focused, !!error && styles.wrong]
}

const useStyles = themed((colors) => ({
  field: { gap: Sizes.size8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 48,
    borderBottomWidth: 1.5,
    borderColor: colors.surfaceTint,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  disabled: { paddingHorizontal: Sizes.size12, backgroundColor: colors.surfaceTint },
  focused: { borderColor: colors.primary },
  wrong: { borderColor: colors.error },
}))
