/*
 * Shows the status steps of one application as a timeline, taken from the same controller class as
 * the detail page.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DetailTpodControlller } from '../controllers/detail_tpod_controller'

export default function RiwayatStatusTpodPage({ arg }: PageProps<'/riwayat-status-tpod'>) {
  const { riwayat } = useController(DetailTpodControlller, arg, false)
  return <TimelinePage title="Status" steps={riwayat} empty="Tidak ada data" />
}
