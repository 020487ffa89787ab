import { FilterFrame } from '@/components/filter_frame'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { RegionField } from '@/components/forms/region_fields'
import { RemotePage } from '@/components/remote_page'
import { session } from '@/controllers/user_controller'
import { useController } from '@/utils/registry'
import type { PageProps } from '@/utils/routes'
import { ListVantrelGarudaController, listGolongan } from '../controllers/list_vantrel_garuda_controller'
import type { StatusPengajuan } from '../services/vantrel_garuda_repository'

export default function FilterVantrelGarudaPage({ arg }: PageProps<'/vantrel-garuda-filter'>) {
  return (
    <RemotePage title="Filter" data={session().profile}>
      {() => <Fields status={arg} />}
    </RemotePage>
  )
}

function Fields({ status }: { status: StatusPengajuan }) {
  const { filter, regions, golongan } = useController(ListVantrelGarudaController, status)
  return (
    <FilterFrame hasReset filter={filter} applyLabel="Simpan">
      {!regions.isFixed('kwarcab') && (
        <>
          <RegionField choice={regions} level="kwarda" />
          <RegionField choice={regions} level="kwarcab" />
        </>
      )}
      <CustomDropdownSimple field={golongan} items={listGolongan} hint="Semua" />
    </FilterFrame>
  )
}
