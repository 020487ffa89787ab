import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import { OfficePage } from '../../components/letter_page'
import { DetailSuratKeluarController } from '../controllers/detail_surat_keluar_controller'

const TITLE = 'Riwayat Surat Keluar'

export default function RiwayatSuratKeluarPage({ arg }: { arg: string }) {
  return <OfficePage title={TITLE}>{() => <Riwayat id={arg} />}</OfficePage>
}

function Riwayat({ id }: { id: string }) {
  const { riwayat } = useController(DetailSuratKeluarController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
