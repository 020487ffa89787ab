/*
 * Lets the person choose the level and regions by which units are listed. RemotePage is given the
 * session's profile, and the filter inside it works on the form of SakaSakoController, whose first
 * level depends on the user.
 */
import { observer } from 'mobx-react-lite'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { RegionField } from '@/components/forms/region_fields'
import { RemotePage } from '@/components/frame/remote_page'
import { FilterFrame } from '@/components/lists/filter_frame'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { SakaSakoController } from '../controllers/saka_sako_controller'

/**
 * These ids are compared by value in the controller's `area`, so they must match the strings
 * there.
 */
const levels = [
  { id: 'nasional', name: 'Nasional' },
  { id: 'kwarda', name: 'Kwarda' },
  { id: 'kwarcab', name: 'Kwarcab' },
]

export default function FilterSakaSakoPage() {
  return (
    <RemotePage title="Filter" data={session().profile}>
      {() => <FilterSakaSako />}
    </RemotePage>
  )
}

const FilterSakaSako = observer(function FilterSakaSako() {
  const { filter, regions, emptyArea } = useController(SakaSakoController)
  const { level } = filter.form.fields
  // "nasional" shows no region, "kwarda" one and "kwarcab" both, since a kwarcab lies within a
  // kwarda. A change of level empties the regions, so none is left over from the former level.
  return (
    <FilterFrame filter={filter} counts="never">
      <CustomRadioField field={level} choices={levels} onChanged={emptyArea} />
      {level.value !== 'nasional' && <RegionField choice={regions} level="kwarda" />}
      {level.value === 'kwarcab' && <RegionField choice={regions} level="kwarcab" />}
    </FilterFrame>
  )
})
