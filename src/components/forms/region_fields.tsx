import { observer } from 'mobx-react-lite'
import type { RegionChoice } from '@/controllers/region_choice'
import type { Level } from '@/services/repository/tingkatan_list_repository'
import { CustomDropdownSimple } from './custom_dropdown_simple'

/** A field for each level of the movement, down to the one that is asked for. */
export const RegionFields = ({ choice }: { choice: RegionChoice }) =>
  choice.levels.map((level) => <RegionField key={level} choice={choice} level={level} />)

export const RegionField = observer(function RegionField({ choice, level }: { choice: RegionChoice; level: Level }) {
  // A list that nobody can choose from is never loaded.
  const items = choice.isFixed(level) ? undefined : choice.itemsOf(level)
  return (
    <CustomDropdownSimple
      field={choice.fields[level]}
      items={items ?? []}
      enabled={!!items}
      onChanged={() => choice.emptyBelow(level)}
    />
  )
})
