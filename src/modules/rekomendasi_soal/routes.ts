import { soon } from '@/utils/route'

export const rekomendasiSoalRoutes = {
  '/soal-rekomendasi-page': soon('SoalPage'),
  '/form-soal-rekomendasi-page': soon('FormBuatSoalPage'),
  '/detail-soal-page': soon('DetailSoalPage'),
}
