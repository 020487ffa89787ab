/*
 * Maps the module's three paths to pages imported on demand; only the detail page takes an
 * argument, the report's row.
 */
import { given, page } from '@/utils/route'
import type { LaporanAnggotaKbModel } from './models/laporan_model'

export const karyaBaktiRoutes = {
  '/dashboard-kb-page': page(() => import('./views/dashboard_karya_bakti_page')),
  '/filter-laporan-kb-page': page(() => import('./views/filter_laporan_kb_page')),
  '/detail-laporan-kb': page(() => import('./views/detail_laporan_kb_page'), { takes: given<LaporanAnggotaKbModel>() }),
}
