/*
 * Draws the region filter of the reports for a verifikator. The frame and the region fields work
 * on one LaporanKbController, and the frame counts as ready once the kwarda field holds a value.
 */
import { observer } from 'mobx-react-lite'
import { RegionFields } from '@/components/forms/region_fields'
import { FilterFrame } from '@/components/lists/filter_frame'
import { useController } from '@/state/registry'
import { VerifikatorOnly } from '../components/verifikator_only'
import { LaporanKbController } from '../controllers/laporan_kb_controller'

export default function FilterLaporanKbPage() {
  return <VerifikatorOnly>{() => <Regions />}</VerifikatorOnly>
}

const Regions = observer(function Regions() {
  const { filter, regions } = useController(LaporanKbController)
  return (
    <FilterFrame hasReset filter={filter} isReady={!!regions.fields.kwarda.value}>
      <RegionFields choice={regions} />
    </FilterFrame>
  )
})
