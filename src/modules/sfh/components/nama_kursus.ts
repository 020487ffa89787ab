import { useLoaded } from '@/components/loading/use_loaded'
import { useController } from '@/state/registry'
import { DetailKursusController } from '../controllers/detail_kursus_controller'

/** The name of a course, for the bars of the pages in it. They are there before it is. */
export function useNamaKursus(id: number) {
  const { detailKursus } = useController(DetailKursusController, id)
  useLoaded(detailKursus)
  return detailKursus.value?.nama ?? ''
}
