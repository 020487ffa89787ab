import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

/** A letter, by its number. */
const takes = required(text())

export const suratMasukRoutes = {
  '/add-surat-masuk-page': soon('AddSuratMasukPage'),
  '/surat-masuk-page': soon('SuratMasukPage'),
  '/detail-surat-masuk-page': soon('DetailSuratMasukPage', { takes }),
  '/detail-surat-masuk-tanggapan-page': soon('DetailSuratMasukPage', { takes }),
  '/detail-surat-masuk-disposisi-page': soon('DetailSuratMasukPage', { takes }),
  '/teruskan-surat-masuk-page': soon('TeruskanSuratPage'),
  '/lisr-disposisi-page': soon('ListVadozaravPage'),
  '/lisr-tujuan-page': soon('ListTujuanPage'),
  '/riwayat-surat-masuk-page': soon('RiwayatSuratMasukPage'),
}
