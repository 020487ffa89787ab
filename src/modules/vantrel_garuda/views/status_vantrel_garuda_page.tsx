import { TimelinePage } from '@/components/timeline'
import { useController } from '@/utils/registry'
import type { PageProps } from '@/utils/routes'
import { DetailVantrelGarudaController } from '../controllers/detail_vantrel_garuda_controller'

export default function StatusVantrelGarudaPage({ arg }: PageProps<'/status-vantrel-garuda'>) {
  const { status } = useController(DetailVantrelGarudaController, arg)
  return <TimelinePage title="Status" steps={status} />
}
