/*
 * Maps the paths that letters and memos share to their views. Each view sits behind an import
 * function, so its code loads only once that function is called.
 */
import { required, text } from '@/state/record'
import { given, page } from '@/utils/route'
import type { LampiranModel } from './models/lampiran_model'

/** A memo, by its number. */
const takes = required(text())
/**
 * Two paths share this view, and only `fixed.kind` tells it which list to show: 'disposisi' or
 * 'tanggapan'. A change to the view touches both.
 */
const letters = () => import('./views/tanggapan_page')

/** What letters and memos share. */
export const vadozaravRoutes = {
  '/disposisi-page': page(() => import('./views/vadozarav_page'), { key: 'get-api-vadozarav-beranda' }),
  '/lampiran-page': page(() => import('./views/lampiran_surat_page'), { takes: given<LampiranModel>() }),
  '/tanggapan-disposisi-page': page(letters, {
    key: 'get-api-vadozarav-get-list-disposisi-surat-masuk',
    fixed: { kind: 'disposisi' },
  }),
  '/tanggapan-page': page(letters, {
    key: 'get-api-vadozarav-get-list-tanggapan-surat-masuk',
    fixed: { kind: 'tanggapan' },
  }),
  '/form-tanggapan-page': page(() => import('./views/form_tanggapan_page'), { takes }),
  '/form-lampiran-page': page(() => import('./views/form_lampiran_page'), { takes }),
}
