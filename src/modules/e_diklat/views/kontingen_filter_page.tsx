/*
 * Offers the contingents to narrow a training's participant list by, using the controller class
 * and training id that the recap page uses as well.
 */
import { observer } from 'mobx-react-lite'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { FilterFrame } from '@/components/lists/filter_frame'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { MemberRecapController } from '../controllers/member_recap_controller'

/** Narrows the list of those who have registered to one contingent. */
export default observer(function KontingenFilterPage({ arg }: PageProps<'/kontingen-filter-page'>) {
  // Applying is possible only once a contingent is chosen; going back to everybody is done with
  // the reset on the recap page.
  const { filter, kontingen, getKontingenList } = useController(MemberRecapController, arg.id)
  return (
    <FilterFrame filter={filter} applyLabel="Simpan" isReady={!!kontingen.value}>
      <CustomDropdownSimpleAsync field={kontingen} hint="Pilih Kontingen" loadItems={getKontingenList} />
    </FilterFrame>
  )
})
