import { observer } from 'mobx-react-lite'
import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react'
import { type HostInstance, View } from 'react-native'
import { useReveal } from '@/components/frame/scrolled_content'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { focusOn } from '@/platform/focus'
import type { AnyForm, Field } from '@/state/form'
import { useAnnounced } from '@/utils/announced'
import { InField } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export type FormFieldProps<T> = {
  field: Field<T>
  /** Stands below the input. */
  infoText?: string
  /** Marks the label. */
  isRequired?: boolean
}
type Props<T> = FormFieldProps<T> & {
  /** The input shows the label itself. */
  isInline?: boolean
  children: ReactNode
}

/** The forms whose fields the page has shown, also those that are out of sight now. */
export const ShownForms = createContext<Set<AnyForm> | undefined>(undefined)

/** The label above an input, and below it what is wrong or worth knowing. */
export const FormField = observer(function FormField<T>({
  field,
  infoText,
  isRequired = field.isRequired,
  isInline,
  children,
}: Props<T>) {
  const styles = useStyles()
  const view = useRef<View>(null)
  const reveal = useReveal()
  const forms = useContext(ShownForms)
  useEffect(() => {
    field.reveal = () => {
      reveal(view.current)
      focusOn(inputOf(field).current ?? view.current)
    }
    if (field.form && !field.form.isFleeting) forms?.add(field.form)
  }, [field, reveal, forms])
  useAnnounced(field.error, true)

  return (
    <View ref={view} style={styles.field}>
      {!isInline && (
        <AppText aria-hidden variant="headlineMedium">
          {field.label}
          {isRequired && <AppText color="error"> *</AppText>}
        </AppText>
      )}
      <InField value={true}>
        <About value={field.label}>{children}</About>
      </InField>
      {infoText && infoText !== field.error && <AppText color="inverseSurface">{infoText}</AppText>}
      {field.error !== '' && (
        <AppText id={inputOf(field).faultId} role="alert" color="error">
          {field.error}
        </AppText>
      )}
    </View>
  )
})

type Input = { faultId: string; current: HostInstance | null; hold: (view: HostInstance | null) => void }
const inputs = new WeakMap<object, Input>()
let count = 0

/** On phones a screen reader is led to the input itself: from the frame around it, it finds no further. */
export function inputOf(field: object) {
  const known = inputs.get(field)
  if (known) return known
  const input: Input = {
    faultId: `fault-${++count}`,
    current: null,
    hold(view) {
      input.current = view
    },
  }
  inputs.set(field, input)
  return input
}

/** What a screen reader says of a field's input. */
export function spoken<T>(field: Field<T>) {
  const { label, isRequired, error } = field
  return {
    'aria-label': label,
    'aria-required': isRequired,
    'aria-invalid': !!error,
    // Browsers know no hints.
    'aria-describedby': error ? inputOf(field).faultId : undefined,
    accessibilityHint: error || (isRequired ? 'Wajib diisi' : undefined),
  }
}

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
