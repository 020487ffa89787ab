import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

/** A letter, by its number. */
const takes = required(text())

export const suratKeluarRoutes = {
  '/add-surat-keluar-page': soon('AddSuratKeluarPage'),
  '/surat-keluar-page': soon('SuratKeluarPage'),
  '/detail-surat-keluar-page': soon('DetailSuratKeluarPage', { takes }),
  '/tinjau-ulang-page': soon('FilterTinjauUlangPage'),
  '/surat-kwarda-kwarcab-page': soon('SuratKwardaKwarcabPage'),
  '/detail-surat-kwarda-kwarcab-page': soon('DetailSuratKwardaKwarcabPage'),
  '/riwayat-surat-keluar-page': soon('RiwayatSuratKeluarPage'),
}
