/*
 * Maps the addresses of the outgoing letter pages to their views, with the key and the argument
 * each page takes. The views are imported inside functions, so a view's module is loaded when its
 * function is called, not with this table.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

/** A letter, by its number. */
const takes = required(text())
/**
 * Shared by the three routes that open a single letter. Both list pages pass the same string to
 * definePermissions, so change them together.
 */
const key = 'get-api-vadozarav-detail-surat-keluar'

export const suratKeluarRoutes = {
  /** Without a number it is a new letter. */
  '/add-surat-keluar-page': page(() => import('./views/add_surat_keluar_page'), { takes: text() }),
  '/surat-keluar-page': page(() => import('./views/surat_keluar_page'), { key: 'get-api-vadozarav-get-surat-keluar' }),
  '/detail-surat-keluar-page': page(() => import('./views/detail_surat_keluar_page'), { key, takes }),
  '/tinjau-ulang-page': page(() => import('./views/filter_tinjau_ulang_page'), { key, takes }),
  '/surat-kwarda-kwarcab-page': page(() => import('../surat_kwarda_kwarcab/views/surat_kwarda_kwarcab_page'), {
    key: 'get-api-vadozarav-get-surat-keluar',
  }),
  '/detail-surat-kwarda-kwarcab-page': page(
    () => import('../surat_kwarda_kwarcab/views/detail_surat_kwarda_kwarcab_page'),
    { key, takes },
  ),
  '/riwayat-surat-keluar-page': page(() => import('./views/riwayat_surat_keluar_page'), {
    key: 'get-api-vadozarav-get-list-riwayat-surat-keluar',
    takes,
  }),
}
