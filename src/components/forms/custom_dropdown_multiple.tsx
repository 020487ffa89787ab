/*
 * A form field for several choices, shown as their names joined with commas. A tap opens a menu
 * over the shared source of items, and each choice there writes a new list into the field at once,
 * without a final confirmation.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { type Choice, ChoiceMenu, type Choices, useChoices } from './choice_menu'
import { PickerField, type PickerFieldProps } from './picker_field'
import { openPopup } from './popup'

type Props<T> = PickerFieldProps<T[]> & { items: Choices<T> }

/** Any number of a list; the menu stays open while they are ticked. */
export const CustomDropdownMultiple = observer(function CustomDropdownMultiple<T extends Choice>({
  items,
  ...rest
}: Props<T>) {
  const { field } = rest
  const source = useChoices(items)
  const isChosen = (item: T) => field.value.some(({ id }) => id === item.id)
  // Compares by id, so an item that was loaded anew still removes the record held for it. With a
  // and b held, choosing b leaves a, and choosing c gives a, b, c.
  const toggle = (item: T) =>
    field.set(isChosen(item) ? field.value.filter(({ id }) => id !== item.id) : [...field.value, item])
  const menu = () => <ChoiceMenu isMultiple label={field.label} source={source} isChosen={isChosen} onChoose={toggle} />
  return (
    <PickerField
      {...rest}
      icon="down"
      text={field.value.map(({ name }) => name).join(', ')}
      isLoading={!source.value && !source.error}
      onTap={(view) => openPopup(view, menu, true)}
    />
  )
}) as <T extends Choice>(props: Props<T>) => ReactElement
