import { soon } from '@/utils/route'

export const approvalRoutes = {
  '/approval-kegiatan-kursus': soon('ApprovalKegiatanKursusPage'),
  '/approval-penghargaan': soon('ApprovalPenghargaanPage'),
  '/approval-kegiatan': soon('ApprovalKegiatanPage'),
  '/approval-absensi': soon('ApprovalAbsensiPage'),
  '/approval-multi-pangkalan': soon('ApprovalMultiPangkalanPage'),
  '/approval-sku': soon('ApprovalSkuPage'),
  '/approval-skk': soon('ApprovalSkkPage'),
}
