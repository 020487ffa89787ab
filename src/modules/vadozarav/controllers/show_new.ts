import { refreshShown } from '@/state/shown'
import { Nav, whenTopCloses } from '@/utils/navigation'

type Detail = '/detail-surat-masuk-page' | '/detail-surat-keluar-page' | '/detail-nota-page'

/** Puts what was written in the place of its form. The list below shows in the end what was done with it there. */
export function showNew(page: Detail, id?: number) {
  Nav.replace(page, `${id}`)
  whenTopCloses(refreshShown)
}
