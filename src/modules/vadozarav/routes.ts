import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

/** A letter or a memo, by its number. */
const takes = required(text())

export const vadozaravRoutes = {
  '/disposisi-page': soon('VadozaravPage'),
  '/add-surat-masuk-page': soon('AddSuratMasukPage'),
  '/surat-masuk-page': soon('SuratMasukPage'),
  '/detail-surat-masuk-page': soon('DetailSuratMasukPage', { takes }),
  '/teruskan-surat-masuk-page': soon('TeruskanSuratPage'),
  '/detail-surat-masuk-tanggapan-page': soon('DetailSuratMasukPage', { takes }),
  '/detail-surat-masuk-disposisi-page': soon('DetailSuratMasukPage', { takes }),
  '/lisr-disposisi-page': soon('ListVadozaravPage'),
  '/lampiran-page': soon('LampiranSuratPage'),
  '/lisr-tujuan-page': soon('ListTujuanPage'),
  '/riwayat-surat-masuk-page': soon('RiwayatSuratMasukPage'),
  '/tanggapan-disposisi-page': soon('TanggapanPage'),
  '/tanggapan-page': soon('TanggapanPage'),
  '/form-tanggapan-page': soon('FormTanggapanPage'),
  '/form-lampiran-page': soon('FormLampiranPage'),
  '/add-surat-keluar-page': soon('AddSuratKeluarPage'),
  '/surat-keluar-page': soon('SuratKeluarPage'),
  '/detail-surat-keluar-page': soon('DetailSuratKeluarPage', { takes }),
  '/tinjau-ulang-page': soon('FilterTinjauUlangPage'),
  '/surat-kwarda-kwarcab-page': soon('SuratKwardaKwarcabPage'),
  '/detail-surat-kwarda-kwarcab-page': soon('DetailSuratKwardaKwarcabPage'),
  '/riwayat-surat-keluar-page': soon('RiwayatSuratKeluarPage'),
  '/nota-page': soon('NotaPage'),
  '/add-nota-page': soon('AddNotaPage'),
  '/nota-pimpinan-page': soon('NotaPimpinanPage'),
  '/nota-dinas-page': soon('NotaDinasPage'),
  '/detail-nota-page': soon('DetailNotaPage', { takes }),
  '/lisr-disposisi-nota-page': soon('ListDisposisiNotaPage'),
  '/list-tujuan-nota-page': soon('ListTujuanNotaPage'),
  '/riwayat-nota-page': soon('RiwayatNotaPage'),
  '/edit-nomor-nota-page': soon('EditNomorNotaPage'),
}
