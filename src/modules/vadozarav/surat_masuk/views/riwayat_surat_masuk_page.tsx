import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import { OfficePage } from '../../components/letter_page'
import { DetailSuratMasukController } from '../controllers/detail_surat_masuk_controller'

const TITLE = 'Riwayat Surat Masuk'

export default function RiwayatSuratMasukPage({ arg }: { arg: string }) {
  return <OfficePage title={TITLE}>{() => <Riwayat id={arg} />}</OfficePage>
}

function Riwayat({ id }: { id: string }) {
  const { riwayat } = useController(DetailSuratMasukController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
