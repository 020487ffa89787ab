import { alsoAs, record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

/** What the post of an activity said: the post itself may be gone. */
const Kegiatan = record({ key: alsoAs(text(), '_id'), title: text(''), description: text('') })

const changed = (titleOf: (title: string) => string) =>
  notice({
    icon: 'notice-comment',
    model: Kegiatan,
    line: ({ title, description }) => ({ title: titleOf(title), text: description, photos: [] }),
    open: (key, post) => Nav.to('/detail-kegiatan', post?.key || key),
  })

export const giatVantrelNotices = {
  NOTIFICATION_KEGIATAN_UPDATED: changed((title) => `Kegiatan '${title}' telah diperbarui`),
  NOTIFICATION_KEGIATAN_DELETED: changed(() => 'Kegiatan telah dihapus'),
} satisfies Notices
