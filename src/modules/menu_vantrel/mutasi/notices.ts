/*
 * Tells how the notice of a transfer request that awaits a decision is shown, and which page it
 * opens.
 */
import { record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

/**
 * The id is text here, as the detail page's route takes it.
 */
const Pengajuan = record({ id: text(), nama: text('-'), profil_picture: text('') })

export const mutasiNotices = {
  NOTIFICATION_PENGAJUAN_MUTASI_NEED_APPROVE: notice({
    icon: 'menu-data-potensi',
    model: Pengajuan,
    line: ({ nama, profil_picture }) => ({
      title: nama,
      text: 'Permintaan Pengajuan Mutasi Anggota',
      photos: [profil_picture],
    }),
    open(key, pengajuan) {
      // The way back leads past the list of notifications.
      const isListed = Nav.opened().at(-1)?.name === '/notification-page'
      // Without a payload, or without an id in it, the key of the notice serves as the id of the
      // request.
      Nav[isListed ? 'replace' : 'to']('/mutasi-detail-anggota', pengajuan?.id ?? key)
    },
  }),
} satisfies Notices
