import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { type Choice, type Choices, openChoiceMenu, useChoices } from './choice_menu'
import { PickerField, type PickerFieldProps } from './picker_field'

type Props<T> = PickerFieldProps<T | undefined> & {
  items: Choices<T>
  /** Said where there is nothing to choose from. */
  empty?: string
  /** Hears of another choice: what has been filled in for the same one still holds. */
  onChanged?: (item?: T) => void
  onChosenAgain?: (item: T) => void
}

/** One of a list. What the field holds may be another record with the same id. */
export const CustomDropdownSimple = observer(function CustomDropdownSimple<T extends Choice>({
  items,
  empty,
  onChanged,
  onChosenAgain,
  ...rest
}: Props<T>) {
  const { field } = rest
  const source = useChoices(items)
  const isChosen = ({ id }: T) => id === field.value?.id
  return (
    <PickerField
      {...rest}
      icon="down"
      text={(source.value?.find(isChosen) ?? field.value)?.name}
      isLoading={!source.value && !source.error}
      onEmptied={onChanged}
      onTap={async (view) => {
        const chosen = await openChoiceMenu(view, { label: field.label, source, isChosen, empty })
        if (!chosen) return
        const hear = isChosen(chosen) ? onChosenAgain : onChanged
        field.set(chosen)
        hear?.(chosen)
      }}
    />
  )
}) as <T extends Choice>(props: Props<T>) => ReactElement
