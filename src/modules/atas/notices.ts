import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'

const open = (key: string) => Nav.to('/formulir-approval-atas-page', key)
const decided = (title: string) => notice({ icon: 'notice-unit', line: () => ({ title }), open })

export const atasNotices = {
  NOTIFICATION_ATAS_NEED_APPROVE: notice({
    icon: 'lencana',
    line: (_, { users }) => ({
      title: 'Permintaan persetujuan keanggotaan DEZE',
      text: `Diajukan oleh ${namesOf(users.slice(0, 1))}`,
    }),
    open,
  }),
  NOTIFICATION_ATAS_APPROVED: decided('Pengajuan keanggotaan DEZE diterima'),
  NOTIFICATION_ATAS_REJECTED: decided('Pengajuan keanggotaan DEZE tidak diterima'),
} satisfies Notices
