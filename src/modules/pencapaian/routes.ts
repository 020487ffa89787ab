import { soon } from '@/utils/route'

export const pencapaianRoutes = {
  '/pencapaian-page': soon('PencapaianPage'),
  '/data-potensi-page': soon('DataPotensiPage'),
  '/data-potensi-filter-page': soon('DataPotensiFilterPage'),
}
