/*
 * Lists the participants of one course for an administrator, with a search and a filter. The id of
 * the course picks the controller that holds both the list and the filter. The filter page is
 * opened with that same id, and a tap on a participant passes the whole model on to the detail
 * page.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { AdminOnly } from '../../components/admin_only'
import { SearchedList } from '../../components/searched_list'
import { RekapAnggotaSfhControlller } from '../../controllers/rekap_anggota_sfh_controlller'
import type { RekapAnggotaSfhModel } from '../../models/sertifikat_sfh_model'

type Props = PageProps<'/menu-rekap-anggota-sfh'>

/** Who has taken a course. */
export default function MenuRekapAnggotaSfhPage({ arg }: Props) {
  return <AdminOnly title={arg.nama}>{() => <Participants arg={arg} />}</AdminOnly>
}

const Participants = observer(function Participants({ arg: { id, nama } }: Props) {
  // The filter page asks for the same controller with the same id. The two keys have to agree, or
  // a filter set there would not belong to this list.
  const { listAnggota, filter } = useController(RekapAnggotaSfhControlller, id)
  return (
    <SearchedList
      isPersonal
      title={nama}
      list={listAnggota}
      onFilter={() => Nav.to('/filter-rekap-sfh', id)}
      isFiltered={filter.isApplied}
      row={(anggota) => <ItemDataAnggotaSfh anggota={anggota} />}
      empty="Tidak Ada Data"
    />
  )
})

const ItemDataAnggotaSfh = observer(function ItemDataAnggotaSfh({ anggota }: { anggota: RekapAnggotaSfhModel }) {
  // Only some fields are drawn here, but the whole `anggota` is passed on: the detail page also
  // reads `created_at`, `sertifikat_url` and `masukan` from it.
  const { nama, nta, foto, kwartir } = anggota
  return (
    <MemberRow name={nama} text={nta} photo={foto} onTap={() => Nav.to('/detail-peserta-sfh', anggota)}>
      <AppText color="inverseSurface">{kwartir}</AppText>
      <AppText variant="labelLarge" color="primary">
        Lihat Detail
      </AppText>
    </MemberRow>
  )
})
