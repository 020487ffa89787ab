/*
 * Shows the steps an incoming letter has gone through as a timeline, with a text for when there
 * are none.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { DetailSuratMasukController } from '../controllers/detail_surat_masuk_controller'

const TITLE = 'Riwayat Surat Masuk'

export default function RiwayatSuratMasukPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Riwayat id={arg} />}</PageFor>
}

function Riwayat({ id }: { id: string }) {
  // The history is a separate load in the letter's controller, so this page takes nothing else
  // from it and needs no loaded letter.
  const { riwayat } = useController(DetailSuratMasukController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
