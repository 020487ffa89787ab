/*
 * Edits the options of a poll, one input per line, with a button to remove each line and one to
 * add another. The lines have no state here: every change goes to the controller by index and
 * comes back through the field. Once there are votes the inputs are locked and the add button is
 * gone, while the trash button stays and the controller answers its tap with a message.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { AppInput } from '@/components/forms/app_input'
import { FormField, useBoxStyles } from '@/components/forms/form_field'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { AddPollingController } from '../controllers/add_polling_controller'

/** What people can choose in a poll, line by line. */
export const OptionsField = observer(function OptionsField({ c }: { c: AddPollingController }) {
  const styles = useStyles()
  const { options } = c.form.fields
  const box = useBoxStyles(options, !c.hasVotes)
  return (
    <FormField field={options}>
      {options.value.map((option, place) => {
        // Counted from 1, and always by the present place: after the first line is removed,
        // "Pilihan 2" is called "Pilihan 1".
        const name = `Pilihan ${place + 1}`
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: an option is known by its place alone
          <View key={place} style={box}>
            <AppInput
              aria-label={name}
              hint={name}
              value={option}
              editable={!c.hasVotes}
              onChangeText={(text) => c.change(place, text)}
            />
            <IconButton
              icon="trash"
              size={Sizes.size20}
              color="error"
              label={`Hapus ${name}`}
              onTap={() => c.remove(place)}
              isAtEnd
            />
          </View>
        )
      })}
      {!c.hasVotes && (
        <View style={styles.add}>
          <CustomButtonAction label="Tambah Pilihan" icon="add" onPressed={c.tambahForm} />
        </View>
      )}
    </FormField>
  )
})

const useStyles = themed(() => ({
  add: { alignItems: 'flex-end' },
}))
