/*
 * Lets an administrator narrow the participants of a course by region, working on the filter and
 * regions that the controller of that course holds.
 */
import { observer } from 'mobx-react-lite'
import { RegionFields } from '@/components/forms/region_fields'
import { FilterFrame } from '@/components/lists/filter_frame'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { AdminOnly } from '../../components/admin_only'
import { RekapAnggotaSfhControlller } from '../../controllers/rekap_anggota_sfh_controlller'

type Props = PageProps<'/filter-rekap-sfh'>

export default function RekapSfhFilterPage({ arg }: Props) {
  return <AdminOnly title="Filter">{() => <Regions arg={arg} />}</AdminOnly>
}

const Regions = observer(function Regions({ arg }: Props) {
  // `arg` is the course id that the list of participants passes along. As long as `kwarda` has no
  // value, `isReady` is false.
  const { filter, regions } = useController(RekapAnggotaSfhControlller, arg)
  return (
    <FilterFrame hasReset filter={filter} isReady={!!regions.fields.kwarda.value}>
      <RegionFields choice={regions} />
    </FilterFrame>
  )
})
