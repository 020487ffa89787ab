/*
 * A choice field over plain texts, which adapts them to the menu for records with an id and a
 * name. The field itself holds only the text.
 */
import { observer } from 'mobx-react-lite'
import { openChoiceMenu } from './choice_menu'
import { PickerField, type PickerFieldProps } from './picker_field'

type Props = PickerFieldProps<string> & { items: string[] }

/** One of a few texts. */
export const CustomDropdownString = observer(function CustomDropdownString({ items, ...rest }: Props) {
  const { field } = rest
  // Each text is its own id, so the items must differ from one another. The list is there from the
  // start, which leaves reload with nothing to do.
  const source = { value: items.map((text) => ({ id: text, name: text })), error: '', reload: async () => {} }
  return (
    <PickerField
      {...rest}
      icon="down"
      text={field.value}
      onTap={async (view) => {
        const chosen = await openChoiceMenu(view, {
          label: field.label,
          source,
          isChosen: ({ id }) => id === field.value,
        })
        if (chosen) field.set(chosen.id)
      }}
    />
  )
})
