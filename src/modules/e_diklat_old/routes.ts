import { record, required, text, whole } from '@/state/record'
import { page } from '@/utils/route'

/** A meeting, a task or an exam, as a notification tells of it. */
const takes = record({ from: required(text()), id: required(whole()) })

export const eDiklatOldRoutes = {
  '/detail-pertemuan-page': page(() => import('./views/detail_pertemuan_page'), { takes }),
  '/ujian-e-diklat-page': page(() => import('./views/ujian_e_diklat_page'), { takes }),
}
