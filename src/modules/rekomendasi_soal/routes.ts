/*
 * Maps the pages for proposed questions under one permission key; the form also opens without an
 * id, for a new proposal, while the detail page requires one.
 */
import { required, text } from '@/state/record'
import { page } from '@/utils/route'

const key = 'get-game-rekomendasi-soal'

export const rekomendasiSoalRoutes = {
  '/soal-rekomendasi-page': page(() => import('./views/soal_page'), { key }),
  '/form-soal-rekomendasi-page': page(() => import('./views/form_buat_soal_page'), { key, takes: text() }),
  '/detail-soal-page': page(() => import('./views/detail_soal_page'), { key, takes: required(text()) }),
}
