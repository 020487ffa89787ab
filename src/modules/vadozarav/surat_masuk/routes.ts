/*
 * Ties the paths for incoming letters to their pages, with the argument each one takes and, for
 * all but the form, a permission key. The views are imported inside functions, so a view's code is
 * requested when its function is called.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

/** A letter, by its number. */
const takes = required(text())
/**
 * Three paths share this page and differ in the fixed type, which decides whether the note can be
 * written there.
 */
const detail = () => import('./views/detail_surat_masuk_page')
const key = 'get-api-vadozarav-detail-surat-masuk'

/**
 * The same paths are written out in the controllers and views that navigate, so a changed path has
 * to be changed there too, spelling included.
 */
export const suratMasukRoutes = {
  /** Without a number it is a new letter. */
  '/add-surat-masuk-page': page(() => import('./views/add_surat_masuk_page'), { takes: text() }),
  '/surat-masuk-page': page(() => import('./views/surat_masuk_page'), { key: 'get-api-vadozarav-get-surat-masuk' }),
  '/detail-surat-masuk-page': page(detail, { key, takes, fixed: { type: 'SuratMasuk' } }),
  '/detail-surat-masuk-tanggapan-page': page(detail, { key, takes, fixed: { type: 'Tanggapan' } }),
  '/detail-surat-masuk-disposisi-page': page(detail, { key, takes, fixed: { type: 'Disposisi' } }),
  '/teruskan-surat-masuk-page': page(() => import('./views/teruskan_surat_page'), { key, takes }),
  '/lisr-disposisi-page': page(() => import('./views/list_vadozarav_page'), {
    key: 'post-api-vadozarav-simpan-disposisi',
    takes,
  }),
  '/lisr-tujuan-page': page(() => import('./views/list_tujuan_page'), {
    key: 'post-api-vadozarav-simpan-ditujukan-kepada',
    takes,
  }),
  '/riwayat-surat-masuk-page': page(() => import('./views/riwayat_surat_masuk_page'), {
    key: 'get-api-vadozarav-get-list-riwayat-surat-masuk',
    takes,
  }),
}
