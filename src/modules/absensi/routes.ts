import { soon } from '@/utils/route'

export const absensiRoutes = {
  '/scan-absen-anggota': soon('ScanAbsenAnggotaPage'),
}
