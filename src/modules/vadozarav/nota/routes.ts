import { required, text } from '@/state/record'
import { soon } from '@/utils/route'

/** A memo, by its number. */
const takes = required(text())

export const notaRoutes = {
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
