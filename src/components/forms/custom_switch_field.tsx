/*
 * A line with a title and a switch, once on its own and once bound to a form field. The row holds
 * no state: it reports the opposite of what it was given and shows the change when its owner
 * passes the new value back. In the bound one, the field is that owner.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { Field } from '@/state/form'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormField } from './form_field'

type RowProps = { title: string; text?: string; isOn: boolean; onChanged: (isOn: boolean) => void }

/** A line that is on or off. */
export function SwitchRow({ title, text, isOn, onChanged }: RowProps) {
  const styles = useStyles()
  // The whole line is the switch, not just the track, so a tap on the title counts as well.
  return (
    <CustomOnTap role="switch" aria-checked={isOn} aria-label={title} onTap={() => onChanged(!isOn)} style={styles.row}>
      <View style={styles.text}>
        <AppText variant="bodyLarge">{title}</AppText>
        {text && <AppText color="inverseSurface">{text}</AppText>}
      </View>
      <View style={[styles.track, isOn && styles.on]}>
        <View style={styles.thumb} />
      </View>
    </CustomOnTap>
  )
}

export const CustomSwitchField = observer(function CustomSwitchField(props: {
  field: Field<boolean>
  infoText?: string
}) {
  const { field, infoText } = props
  // The field's setter is handed over by itself, so it has to work without being called on the
  // field.
  return (
    <FormField isInline field={field}>
      <SwitchRow title={field.label} text={infoText} isOn={field.value} onChanged={field.set} />
    </FormField>
  )
})

/**
 * The track is 48 wide with a padding of 3, which leaves 42 for a thumb of 22: it moves by 20
 * between the two ends. Its height is 22 + 3 + 3 = 28, and the radius of 14 rounds the ends fully.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size16, minHeight: 48 },
  text: { flex: 1, gap: Sizes.size4 },
  track: { width: 48, padding: 3, borderRadius: 14, alignItems: 'flex-start', backgroundColor: colors.outline },
  on: { alignItems: 'flex-end', backgroundColor: colors.primary },
  thumb: { width: 22, height: 22, borderRadius: 11, backgroundColor: colors.pureWhite },
}))
