/*
 * Lets the person narrow the recap of articles by region, through the filter and the region choice
 * that the controller of the lists holds. The button for resetting depends on the kwarda field and
 * is absent while that has no value.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { RegionFields } from '@/components/forms/region_fields'
import { FilterFrame } from '@/components/lists/filter_frame'
import { useController } from '@/state/registry'
import { ManageBeritaController } from '../../controllers/manage_berita_controller'

export default observer(function FilterKwartirBeritaPage() {
  const { filter, regions } = useController(ManageBeritaController)
  return (
    <FilterFrame filter={filter}>
      <RegionFields choice={regions} />
      {regions.fields.kwarda.value && <CustomButtonAction label="Hapus Filter" onPressed={filter.reset} />}
    </FilterFrame>
  )
})
