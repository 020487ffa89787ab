/*
 * Ties each memo path to a view that is imported on demand, the permission key it asks for and the
 * shape of its argument. The three list paths share one view and differ only in the fixed `kind`.
 */
import { record, required, text, whole } from '@/state/record'
import { page } from '@/utils/route'

/** A memo, by its number. */
const takes = required(text())
const key = 'api.vadozarav.get-nota'
const memos = () => import('./views/nota_page')

/**
 * Callers open these pages by the literal path. '/lisr-disposisi-nota-page' is written the same
 * way in the detail page, so both have to change together.
 */
export const notaRoutes = {
  '/nota-page': page(memos, { key, fixed: { kind: 'biro' } }),
  '/nota-pimpinan-page': page(memos, { key, fixed: { kind: 'pimpinan' } }),
  '/nota-dinas-page': page(memos, { key, fixed: { kind: 'dinas' } }),
  '/add-nota-page': page(() => import('./views/add_nota_page'), { key }),
  '/detail-nota-page': page(() => import('./views/detail_nota_page'), { key, takes }),
  '/lisr-disposisi-nota-page': page(() => import('./views/list_disposisi_nota_page'), { key, takes }),
  '/list-tujuan-nota-page': page(() => import('./views/list_tujuan_nota_page'), {
    key,
    takes: record({ id: required(text()), list: whole(0) }),
  }),
  '/riwayat-nota-page': page(() => import('./views/riwayat_nota_page'), {
    key: 'api.vadozarav.list-riwayat-nota',
    takes,
  }),
  '/edit-nomor-nota-page': page(() => import('./views/edit_nomor_nota_page'), { key, takes }),
}
