/*
 * Shows the history of one application as a timeline, taken from the status data of the controller
 * that also serves the detail page.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DetailVantrelGarudaController } from '../controllers/detail_vantrel_garuda_controller'

export default function StatusVantrelGarudaPage({ arg }: PageProps<'/status-vantrel-garuda'>) {
  const { status } = useController(DetailVantrelGarudaController, arg.anggota_id, arg.id)
  return <TimelinePage title="Status" steps={status} />
}
