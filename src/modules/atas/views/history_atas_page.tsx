/*
 * Shows the history of one application as a timeline, using OwnOrReviewed for loading and access
 * but taking the steps from the controller's riwayat instead of the record handed to the callback.
 */
import { TimelinePage } from '@/components/lists/timeline'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DetailAtasController } from '../controllers/detail_atas_controller'
import { OwnOrReviewed } from '../widgets/own_or_reviewed'

export default function HistoryAtasPage({ arg }: PageProps<'/history-atas-page'>) {
  const { riwayat } = useController(DetailAtasController, arg)
  return (
    <OwnOrReviewed title="Riwayat" id={arg}>
      {() => <TimelinePage title="Riwayat" steps={riwayat} empty="Tidak ada data" />}
    </OwnOrReviewed>
  )
}
