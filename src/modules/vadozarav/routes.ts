import { soon } from '@/utils/route'

/** What letters and memos share. */
export const vadozaravRoutes = {
  '/disposisi-page': soon('VadozaravPage'),
  '/lampiran-page': soon('LampiranSuratPage'),
  '/tanggapan-disposisi-page': soon('TanggapanPage'),
  '/tanggapan-page': soon('TanggapanPage'),
  '/form-tanggapan-page': soon('FormTanggapanPage'),
  '/form-lampiran-page': soon('FormLampiranPage'),
}
