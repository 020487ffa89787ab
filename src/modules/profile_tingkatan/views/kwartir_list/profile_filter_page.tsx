/*
 * Lets the user narrow a list by region. It asks for TingkatanListController with the same type as
 * the list page, and works on that controller's filter and regions.
 */
import { RegionFields } from '@/components/forms/region_fields'
import { FilterFrame } from '@/components/lists/filter_frame'
import { gugus } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { type ListedType, TingkatanListController } from '../../controllers/tingkatan_list_controller'

export default function ProfileFilterPage({ arg }: { arg: ListedType }) {
  const c = useController(TingkatanListController, arg)
  return (
    <FilterFrame title={`Filter ${gugus[arg].name}`} filter={c.filter} counts="chosen">
      <RegionFields choice={c.regions} />
    </FilterFrame>
  )
}
