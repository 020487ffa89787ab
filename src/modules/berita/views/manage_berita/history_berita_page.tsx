/*
 * Shows the status history of one article as a timeline, with steps from the same controller class
 * and id that the detail page uses.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import { DetailManageBeritaController } from '../../controllers/detail_manage_berita_controller'

export default function HistoryBeritaPage({ arg: id }: { arg: number }) {
  const { riwayat } = useController(DetailManageBeritaController, id)
  return <TimelinePage title="Status" steps={riwayat} empty="Data Riwayat belum tersedia" />
}
