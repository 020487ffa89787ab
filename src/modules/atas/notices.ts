/*
 * Ties the notices about applications to their icon, their wording and the page that opens, with
 * payload and target shared through `pengajuan`.
 */
import { record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'

const pengajuan = {
  model: record({ id: text() }),
  // The id in the payload comes first; without one the key of the notice is used.
  open: (key: string, pengajuan?: { id?: string }) => Nav.to('/formulir-approval-atas-page', pengajuan?.id ?? key),
}
const decided = (title: string) => notice({ ...pengajuan, icon: 'notice-unit', line: () => ({ title }) })

export const atasNotices = {
  NOTIFICATION_ATAS_NEED_APPROVE: notice({
    ...pengajuan,
    icon: 'lencana',
    // Names the first user only.
    line: (_, { users }) => ({
      title: 'Permintaan persetujuan keanggotaan DEZE',
      text: `Diajukan oleh ${namesOf(users.slice(0, 1))}`,
    }),
  }),
  NOTIFICATION_ATAS_APPROVED: decided('Pengajuan keanggotaan DEZE diterima'),
  NOTIFICATION_ATAS_REJECTED: decided('Pengajuan keanggotaan DEZE tidak diterima'),
} satisfies Notices
