/*
 * Maps each of three notification names to a menu icon and to the detail page that opens with the
 * notice's key.
 */
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

/**
 * `satisfies` checks the entries against `Notices` but keeps the exact names in the type.
 */
export const libraryNotices = {
  NOTIFICATION_BUKU_SAKU: notice({
    icon: 'menu-buku-saku',
    open: (key) => Nav.to('/detail-buku-saku-page', key),
  }),
  NOTIFICATION_BUKU_PANDUAN: notice({ icon: 'menu-panduan', open: (key) => Nav.to('/detail-panduan-page', key) }),
  NOTIFICATION_ELEARNING: notice({ icon: 'menu-elearning', open: (key) => Nav.to('/detail-e-learning-page', key) }),
} satisfies Notices
