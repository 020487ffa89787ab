/*
 * Lets the person choose how long a poll is open, by a tile for each length and, for the custom
 * one, a number with a unit. The values live in the controller's form. Tiles don't write to the
 * field themselves but call `chooseLength`, which also updates the number and the unit that depend
 * on the length.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { FormField } from '@/components/forms/form_field'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { digitsOnly } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { type AddPollingController, lengths, units } from '../controllers/add_polling_controller'

/** How long a poll is open. `end`: when it ends as long as nothing is chosen. */
export const WidgetTImeChoice = observer(function WidgetTImeChoice(props: { c: AddPollingController; end?: string }) {
  const { c, end } = props
  const styles = useStyles()
  const { length, count, unit } = c.form.fields
  // Gives way as soon as a length is chosen, since the stored end would no longer hold.
  const infoText = end && !length.value ? `Berakhir ${end}` : undefined
  // The number may have three digits for days, up to 365, and two for hours, up to 24. Its limit
  // depends on the unit, so a new unit makes `count` adapt: 30 is fine for days but too many for
  // hours.
  return (
    <>
      <FormField field={length} infoText={infoText}>
        <View role="radiogroup" aria-label={length.label} style={styles.tiles}>
          {lengths.map(({ id, name }) => (
            <TimeOptionWidget key={id} label={name} isSelected={length.value === id} onTap={() => c.chooseLength(id)} />
          ))}
        </View>
      </FormField>
      {c.isCustom && (
        <View style={styles.custom}>
          <View style={styles.count}>
            <CustomTextField
              field={count}
              hint="Isi"
              inputMode="numeric"
              maxLength={unit.value?.id === 'day' ? 3 : 2}
              inputFormatters={[digitsOnly]}
            />
          </View>
          <View style={styles.unit}>
            <CustomDropdownSimple field={unit} items={units} onChanged={() => count.adapt()} />
          </View>
        </View>
      )}
    </>
  )
})

type TileProps = { label: string; isSelected: boolean; onTap: () => void }

/**
 * The box and its check mark are only for the eye. The role, the state and the label sit on the
 * surrounding tap area, so text and box are one target.
 */
function TimeOptionWidget({ label, isSelected, onTap }: TileProps) {
  const styles = useStyles()
  return (
    <CustomOnTap role="radio" aria-checked={isSelected} aria-label={label} onTap={onTap} style={styles.tile}>
      <View style={[styles.box, isSelected && styles.selected]}>
        {isSelected && <Icon name="check" size={Sizes.size14} color="white" />}
      </View>
      <AppText variant="bodyLarge">{label}</AppText>
    </CustomOnTap>
  )
}

/**
 * Two tiles of 50 % fill a line exactly, so the six lengths take three lines. A horizontal gap
 * between them would push the second tile onto the next line.
 */
const useStyles = themed((colors) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  box: {
    width: Sizes.size20,
    height: Sizes.size20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: colors.primary,
  },
  selected: { backgroundColor: colors.primary },
  custom: { flexDirection: 'row', gap: Sizes.size16 },
  // Its longer name stays on one line.
  count: { flex: 3 },
  unit: { flex: 2 },
}))
