import { soon } from '@/utils/route'

export const levelActivityRoutes = {
  '/level-avticity-dashboard-page': soon('LevelActivityDashboardPage'),
  '/papan-peringkat-level-activity': soon('PapanPeringkatPage'),
  '/pencapaian-page-leveling': soon('PencapaianLevelingPage'),
  '/post-level-page': soon('PostLevelPage'),
  '/detail-image-page': soon('DetailImagePage'),
  '/rekap-poin-harian-page': soon('RekapPoinHarianPage'),
  '/pencapaian-anda-page': soon('PencapaianAndaPage'),
  '/detail-level-progress-page': soon('DetailLevelProgressPage'),
}
