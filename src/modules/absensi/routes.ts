/*
 * Ties the scanner's address to its page, loaded on demand.
 */
import { page } from '@/utils/route'

export const absensiRoutes = {
  '/scan-absen-anggota': page(() => import('./views/scan_absen_anggota_page'), { key: 'post-absensi' }),
}
