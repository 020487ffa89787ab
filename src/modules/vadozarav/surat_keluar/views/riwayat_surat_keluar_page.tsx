/*
 * Shows the history of one outgoing letter as a timeline.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { DetailSuratKeluarController } from '../controllers/detail_surat_keluar_controller'

const TITLE = 'Riwayat Surat Keluar'

export default function RiwayatSuratKeluarPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Riwayat id={arg} />}</PageFor>
}

function Riwayat({ id }: { id: string }) {
  // The steps belong to the controller of the letter's detail page, asked for with the same
  // number, so this page needs no controller of its own.
  const { riwayat } = useController(DetailSuratKeluarController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
