/*
 * Ties the paths of the award pages to their views, with the permission that each asks for and the
 * argument that some take. The views are loaded by dynamic import.
 */
import { custom, required, text } from '@/state/record'
import { page } from '@/utils/route'

const apply = 'post-pengajuan-tpod'
const read = 'get-detail-tpod'

/** An application as one of those that wait, or among those that the person has filed. */
export type OpenedTpod = string | { id: string; tab: 'pengajuan' }
const opened = custom((value): OpenedTpod => {
  // Null would break the destructuring, hence the empty object. A plain id such as '12' has no tab
  // and is read as text in the last branch.
  const { id, tab } = (value ?? {}) as Record<string, unknown>
  return tab === 'pengajuan' ? { id: required(text()).read(id), tab } : required(text()).read(value)
})

export const tpodRoutes = {
  '/approval-tpod-page': page(() => import('./views/approval_tpod_page'), { key: read }),
  '/pengajuan-penghargaan-page': page(() => import('./views/pengajuan_penghargaan_page'), { key: apply }),
  '/form-pengajuan-penghargaan-page': page(() => import('./views/form_pengajuan_penghargaan_page'), {
    key: apply,
    takes: text(),
  }),
  '/detail-tpod-page': page(() => import('./views/detail_tpod_page'), { key: read, takes: opened }),
  '/riwayat-status-tpod': page(() => import('./views/riwayat_status_tpod_page'), {
    key: read,
    takes: required(text()),
  }),
  '/formulir-tpod-page': page(() => import('./views/formulir_tpod_page'), { key: apply }),
}
