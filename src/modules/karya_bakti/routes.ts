import { soon } from '@/utils/route'

export const karyaBaktiRoutes = {
  '/dashboard-kb-page': soon('DashboardKaryaBaktiPage'),
  '/filter-laporan-kb-page': soon('FilterLaporanKbPage'),
  '/detail-laporan-kb': soon('DetailLaporanKbPage'),
}
