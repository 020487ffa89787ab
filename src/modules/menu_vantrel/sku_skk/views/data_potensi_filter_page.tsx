/*
 * Lets a leader narrow the list of members by region. The fields write into the regions of
 * DataPotensiController, which also holds the list, so applying the filter there renews it.
 */
import { observer } from 'mobx-react-lite'
import { RegionFields } from '@/components/forms/region_fields'
import { RemotePage } from '@/components/frame/remote_page'
import { FilterFrame } from '@/components/lists/filter_frame'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { DataPotensiController } from '../controllers/data_potensi_controller'

export default function DataPotensiFilterPage() {
  return (
    <RemotePage title="Filter" data={session().profile}>
      {() => <Regions />}
    </RemotePage>
  )
}

const Regions = observer(function Regions() {
  const { filter, regions } = useController(DataPotensiController)
  // Only kwarda must have a value before the filter counts as ready; the narrower bodies may stay
  // empty.
  return (
    <FilterFrame hasReset filter={filter} isReady={!!regions.fields.kwarda.value}>
      <RegionFields choice={regions} />
    </FilterFrame>
  )
})
