/*
 * Shows the steps that one memo has gone through as a timeline, with one title for both the page
 * frame and the list.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { DetailNotaController } from '../controllers/detail_nota_controller'

const TITLE = 'Riwayat Nota'

export default function RiwayatNotaPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Riwayat id={arg} />}</PageFor>
}

/**
 * A component of its own, since `useController` is a hook and needs a component body to run in.
 */
function Riwayat({ id }: { id: string }) {
  const { riwayat } = useController(DetailNotaController, id)
  return <TimelinePage title={TITLE} steps={riwayat} empty="Data Riwayat belum tersedia" />
}
