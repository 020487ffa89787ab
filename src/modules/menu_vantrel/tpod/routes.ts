import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

export const tpodRoutes = {
  '/pengajuan-penghargaan-page': soon('PengajuanPenghargaanPage'),
  '/approval-tpod-page': soon('ApprovalTpodPage'),
  '/form-pengajuan-penghargaan-page': soon('FormPengajuanPenghargaanPage'),
  '/detail-tpod-page': soon('DetailTpodPage', { takes: required(text()) }),
  '/riwayat-status-tpod': soon('RiwayatStatusTpodPage'),
  '/formulir-tpod-page': soon('FormulirTpodPage'),
}
