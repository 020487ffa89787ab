/*
 * Shows a notice that an application waits for approval and opens its detail page.
 */
import { record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'

export const tpodNotices = {
  NOTIFICATION_TPOD_NEED_APPROVE: notice({
    icon: 'lencana',
    model: record({ id: text() }),
    line: (_, { users }) => ({
      title: 'Pengajuan Tanda Penghargaan Diterima',
      text: `Diajukan oleh ${namesOf(users.slice(0, 1))}`,
    }),
    // Without an id in the record, the key of the notice serves as the id.
    open: (key, pengajuan) => Nav.to('/detail-tpod-page', pengajuan?.id ?? key),
  }),
} satisfies Notices
