/*
 * A question with a row of choices of which one can be marked. The field holds the id of the
 * choice, not the record, and what is marked is worked out from it on each drawing. A tap writes
 * the id first and then tells the caller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { Field } from '@/state/form'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormField } from './form_field'

type Choice = { id: string; name?: string }

type Props = {
  field: Field<string>
  choices: Choice[]
  onChanged?: () => void
  /** The question stands above it in other words than the label. */
  isInline?: boolean
}

export const CustomRadioField = observer(function CustomRadioField({ field, choices, onChanged, isInline }: Props) {
  const styles = useStyles()
  const choose = (id: string) => {
    // A tap on the marked choice does nothing, so onChanged hears real changes only and a choice
    // cannot be taken back by a second tap.
    if (id === field.value) return
    field.set(id)
    // Comes after the field is set, because it passes no value: a listener reads the new one from
    // the field.
    onChanged?.()
  }
  return (
    <FormField field={field} isInline={isInline}>
      <View role="radiogroup" aria-label={field.label} style={styles.choices}>
        {choices.map(({ id, name }) => (
          <CustomOnTap
            key={id}
            role="radio"
            aria-checked={field.value === id}
            onTap={() => choose(id)}
            style={styles.choice}
          >
            <View style={[styles.ring, field.value === id && styles.chosen]} />
            <AppText variant="bodyLarge">{name}</AppText>
          </CustomOnTap>
        ))}
      </View>
    </FormField>
  )
})

/**
 * The chosen ring keeps its width and height and only gets a thicker border, which grows inwards,
 * so the text beside it does not move.
 */
const useStyles = themed((colors) => ({
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Sizes.size24 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 44 },
  ring: {
    width: Sizes.size18,
    height: Sizes.size18,
    borderRadius: Sizes.size9,
    borderWidth: 2,
    borderColor: colors.outline,
  },
  chosen: { borderWidth: Sizes.size5, borderColor: colors.primary },
}))
