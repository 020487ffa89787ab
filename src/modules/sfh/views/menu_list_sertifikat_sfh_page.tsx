/*
 * Lists the member's certificates and opens the one that is tapped. The whole model travels as the
 * route argument, and the detail page draws from it without loading anything, so each row has to
 * carry all that page shows.
 */
import { observer } from 'mobx-react-lite'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { KursusRow } from '../components/item_beranda_sfh'
import { SearchedList } from '../components/searched_list'
import { SertifikatSfhControlller } from '../controllers/sertifikat_sfh_controlller'
import type { SertifikatSfhModel } from '../models/sertifikat_sfh_model'

export default function MenuListSertifikatSfhPage() {
  const { listSertifikat } = useController(SertifikatSfhControlller)
  return (
    <SearchedList
      title="Sertifikat Saya"
      list={listSertifikat}
      row={(sertifikat) => <ItemDataSertifikat sertifikat={sertifikat} />}
      empty="Belum Ada Data Sertifikat"
    />
  )
}

/**
 * The certificate is passed to `KursusRow` in the place of a course, so its model must keep the
 * fields that row reads.
 */
const ItemDataSertifikat = observer(function ItemDataSertifikat({ sertifikat }: { sertifikat: SertifikatSfhModel }) {
  return <KursusRow imageType="User" kursus={sertifikat} onTap={() => Nav.to('/detail-sertifikat-sfh', sertifikat)} />
})
