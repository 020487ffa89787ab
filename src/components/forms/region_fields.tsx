/*
 * Draws one field per level that the choice object lists, and leaves the values and rules to that
 * object. Levels are dropdowns, except that pangkalan turns into a text input while the typed
 * switch is on. Changing a dropdown empties the levels below it, since they depended on the old
 * value.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import type { RegionChoice } from '@/controllers/region_choice'
import type { Level } from '@/services/repository/tingkatan_list_repository'
import { AppInput } from './app_input'
import { CustomDropdownSimple } from './custom_dropdown_simple'
import { SwitchRow } from './custom_switch_field'
import { FormField, inputOf, spoken, useBoxStyles } from './form_field'

/** A field for each level of the movement, down to the one that is asked for. */
export const RegionFields = observer(function RegionFields({ choice }: { choice: RegionChoice }) {
  const { levels, typed, toggleTyped } = choice
  return (
    <>
      {levels.map((level) =>
        level === 'pangkalan' && typed?.value ? (
          <TypedUnit key={level} choice={choice} />
        ) : (
          <RegionField key={level} choice={choice} level={level} />
        ),
      )}
      {typed && (
        <SwitchRow
          title={typed.label}
          text="Pilih jika tidak menemukan Gudep/Pangkalan yang dicari"
          isOn={typed.value}
          onChanged={toggleTyped}
        />
      )}
    </>
  )
})

/**
 * The dropdown is enabled once there is an item list, even an empty one: [] counts as loaded,
 * while undefined, for a fixed level or a list not there yet, disables it and shows no items.
 */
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

/**
 * Edits the same pangkalan field that the dropdown would fill. Text goes through choice.type
 * instead of straight into the field, whose value is an object with a name; a missing value shows
 * as an empty input.
 */
const TypedUnit = observer(function TypedUnit({ choice }: { choice: RegionChoice }) {
  const field = choice.fields.pangkalan
  const box = useBoxStyles(field, true)
  return (
    <FormField field={field}>
      <View style={box}>
        <AppInput
          {...spoken(field)}
          ref={inputOf(field).hold}
          value={field.value?.name ?? ''}
          onChangeText={choice.type}
          hint="Gudep/Pangkalan"
        />
      </View>
    </FormField>
  )
})
