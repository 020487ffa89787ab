import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import { OfficePage } from '../../components/letter_page'
import { DetailNotaController } from '../controllers/detail_nota_controller'

const TITLE = 'Riwayat Nota'

export default function RiwayatNotaPage({ arg }: { arg: string }) {
  return <OfficePage title={TITLE}>{() => <Riwayat id={arg} />}</OfficePage>
}

function Riwayat({ id }: { id: string }) {
  const { riwayat } = useController(DetailNotaController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
