/*
 * Lets somebody narrow the list of one state by region and section. It changes the filter of the
 * list controller for that status, so applying it renews that list. The profile has to be there
 * first, because the controller reads the roles when it is created.
 */
import { observer } from 'mobx-react-lite'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { RegionField } from '@/components/forms/region_fields'
import { RemotePage } from '@/components/frame/remote_page'
import { FilterFrame } from '@/components/lists/filter_frame'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { ListVantrelGarudaController, listGolongan } from '../controllers/list_vantrel_garuda_controller'
import type { StatusPengajuan } from '../services/vantrel_garuda_repository'

export default function FilterVantrelGarudaPage({ arg }: PageProps<'/vantrel-garuda-filter'>) {
  return (
    <RemotePage title="Filter" data={session().profile}>
      {() => <Fields status={arg} />}
    </RemotePage>
  )
}

const Fields = observer(function Fields({ status }: { status: StatusPengajuan }) {
  const { filter, regions, golongan } = useController(ListVantrelGarudaController, status)
  // A fixed kwarcab hides the region fields, leaving only the section to choose.
  const isBranch = regions.isFixed('kwarcab')
  const hasBranch = isBranch || !!regions.fields.kwarcab.value
  // With a fixed kwarcab a real section is needed, as "Semua" has an empty id; otherwise a chosen
  // kwarcab is enough.
  return (
    <FilterFrame filter={filter} applyLabel="Simpan" isReady={isBranch ? !!golongan.value?.id : hasBranch}>
      {!isBranch && (
        <>
          <RegionField choice={regions} level="kwarda" />
          <RegionField choice={regions} level="kwarcab" />
        </>
      )}
      <CustomDropdownSimple field={golongan} items={listGolongan} isRequired={false} enabled={hasBranch} />
    </FilterFrame>
  )
})
