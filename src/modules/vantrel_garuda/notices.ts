/*
 * Turns pushed messages about applications into a title and a page to open. Requests for approval
 * lead to the application, and outcomes lead to the member's own badges.
 */
import { openBadges } from '@/members/controllers/own_badges'
import { record, text, whole } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

/**
 * Here "diterima" means approved, whereas as a list status it means undecided.
 */
const decided = (outcome: string) =>
  notice({
    icon: 'menu-vantrel-garuda',
    model: record({ gol_vantrel: record({ name: text() }).optional() }),
    isPlain: true,
    line: ({ gol_vantrel }) => ({
      title: ['Permintaan persetujuan vantrel garuda', gol_vantrel?.name && `(${gol_vantrel.name})`, outcome]
        .filter(Boolean)
        .join(' '),
    }),
    open: openBadges,
  })

export const vantrelGarudaNotices = {
  NOTIFICATION_VANTREL_GARUDA_NEED_APPROVE: notice({
    icon: 'menu-vantrel-garuda',
    model: record({ id: whole(), id_pengajuan: whole() }),
    isPlain: true,
    line: () => ({ title: 'Permintaan Persetujuan Vantrel Garuda' }),
    // The payload's id is the member's and id_pengajuan the application's. Without a payload the
    // first argument serves as the member's id.
    open: (anggotaId, pengajuan) =>
      Nav.to('/detail-vantrel-garuda', {
        anggota_id: pengajuan?.id ?? Number(anggotaId),
        id: pengajuan?.id_pengajuan,
      }),
  }),
  NOTIFICATION_VANTREL_GARUDA_APPROVED: decided('diterima'),
  NOTIFICATION_VANTREL_GARUDA_REJECTED: decided('ditolak'),
} satisfies Notices
