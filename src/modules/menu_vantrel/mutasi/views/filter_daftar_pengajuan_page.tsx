/*
 * Filters the list of transfer requests by status. The filter and its field both belong to
 * PengajuanMutasiController, so the page holds no state of its own and FilterFrame works on the
 * controller's filter directly.
 */
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { FilterFrame } from '@/components/lists/filter_frame'
import { useController } from '@/state/registry'
import { PengajuanMutasiController, statusOptions } from '../controllers/pengajuan_mutasi_controller'

export default function FilterDaftarPengajuanPage() {
  const { filter, status } = useController(PengajuanMutasiController)
  // All of them is no filter.
  const pick = (option?: { id: string }) => option?.id === '' && status.empty()
  return (
    <FilterFrame hasReset filter={filter}>
      <CustomDropdownSimple field={status} items={statusOptions} hint="Semua" onChanged={pick} />
    </FilterFrame>
  )
}
