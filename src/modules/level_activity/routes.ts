/*
 * Maps the paths of the level pages to their views, each imported only when its loader is called.
 */
import type { PickedFile } from '@/platform/files'
import { required, text } from '@/state/record'
import { given, page } from '@/utils/route'

/**
 * The post page takes a text, the id of the achievement, and is tied to the same permission that
 * posting asks for. The image page takes a captured picture instead.
 */
export const levelActivityRoutes = {
  '/level-avticity-dashboard-page': page(() => import('./views/level_activity_dashboard_page')),
  '/papan-peringkat-level-activity': page(() => import('./views/papan_peringkat_page')),
  '/pencapaian-page-leveling': page(() => import('./views/pencapaian_leveling_page')),
  '/post-level-page': page(() => import('./views/post_level_page'), {
    key: 'create-feed-post',
    takes: required(text()),
  }),
  '/detail-image-page': page(() => import('./views/detail_image_page'), { takes: given<PickedFile>() }),
  '/rekap-poin-harian-page': page(() => import('./views/rekap_poin_harian_page')),
  '/pencapaian-anda-page': page(() => import('./views/pencapaian_anda_page')),
  '/detail-level-progress-page': page(() => import('./views/detail_level_progress_page')),
}
