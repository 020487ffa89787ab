/*
 * Lets an administrator choose a course and go on to its participants. The list comes from the
 * same controller as the members' list of all courses, but each row shows a date and checks a
 * permission before it opens. Only the id and the name of the course are passed on.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { AdminOnly } from '../../components/admin_only'
import { KursusRow } from '../../components/item_beranda_sfh'
import { SearchedList } from '../../components/searched_list'
import { RekapSfhControlller } from '../../controllers/rekap_sfh_controlller'
import type { KursusSfhModel } from '../../models/kursus_model'

const TITLE = 'Safe From Harm'

/** The courses whose participants an administrator looks through. */
export default function MenuListKursusSfhPage() {
  // `Courses` is a component of its own so that its `useController` runs only once `AdminOnly`
  // calls the function. In the page itself the hook would run for everybody.
  return <AdminOnly title={TITLE}>{() => <Courses />}</AdminOnly>
}

function Courses() {
  const { listKursus } = useController(RekapSfhControlller)
  return (
    <SearchedList
      title={TITLE}
      list={listKursus}
      row={(kursus) => <ItemDataRekapSfh kursus={kursus} />}
      empty="Belum Ada Data Kursus"
    />
  )
}

const ItemDataRekapSfh = observer(function ItemDataRekapSfh({ kursus }: { kursus: KursusSfhModel }) {
  const { id, nama } = kursus
  // The navigation is a callback, so it is left to `definePermissions` whether it happens. The
  // next page needs `id` to find the participants and `nama` for its title, which it can then show
  // before anything has loaded.
  const open = () =>
    PermissionsMenuUtils.definePermissions('get-items-sku', () => Nav.to('/menu-rekap-anggota-sfh', { id, nama }))
  return (
    <KursusRow
      imageType="User"
      kursus={kursus}
      end={<AppText color="inverseSurface">{DateHelper.longDate(kursus.createdAt)}</AppText>}
      onTap={open}
    />
  )
})
