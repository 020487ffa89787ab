/*
 * Says for each notification about achievements which icon and line it shows and what a tap opens.
 * Answers share one builder and lead to the same badges, while a request for approval opens the
 * page of a member.
 */
import { openBadges } from '@/members/controllers/own_badges'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

const answered = (title: string) => notice({ icon: 'menu-pencapaian', line: () => ({ title }), open: openBadges })

export const pencapaianNotices = {
  NOTIFICATION_KENAIKAN_SKU_NEED_APPROVE: notice({
    icon: 'menu-pencapaian',
    line: () => ({ title: 'Permintaan Persetujuan Kenaikan Tingkatan SKU' }),
    // The member in the third argument goes before the id in the first. The default `[]` lets the
    // pattern work when that argument is undefined.
    open: (anggotaId, _, [member] = []) => Nav.to('/skk-sku-page', `${member?.id ?? anggotaId}`),
  }),
  NOTIFICATION_SKU_KENAIKAN_APPROVED: answered('Permintaan persetujuan kenaikan SKU diterima'),
  NOTIFICATION_SKU_KENAIKAN_REJECTED: answered('Permintaan persetujuan kenaikan SKU ditolak'),
  NOTIFICATION_SKU_PENCAPAIAN_APPROVED: answered('Permintaan persetujuan pencapaian SKU diterima'),
  NOTIFICATION_SKU_PENCAPAIAN_REJECTED: answered('Permintaan persetujuan pencapaian SKU ditolak'),
  NOTIFICATION_SKK_PENCAPAIAN_APPROVED: answered('Permintaan persetujuan pencapaian SKK diterima'),
  NOTIFICATION_SKK_PENCAPAIAN_REJECTED: answered('Permintaan persetujuan pencapaian SKK ditolak'),
} satisfies Notices
