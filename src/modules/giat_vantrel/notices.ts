/*
 * Turns the notices about changed and deleted activities into a line to show and a page to open.
 * Both go through changed, so they differ only in their wording.
 */
import { alsoAs, record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Line, type Notices, notice } from '@/utils/notice'

/** What the post of an activity said: the post itself may be gone. */
const Kegiatan = record({ key: alsoAs(text(), '_id'), title: text(''), description: text('') })

const changed = (lineOf: (title: string, description?: string) => Pick<Line, 'title' | 'text'>) =>
  notice({
    icon: 'notice-comment',
    model: Kegiatan,
    line: ({ title, description }) => ({ ...lineOf(title, description), photos: [] }),
    // The key inside the post wins; a missing post or an empty key falls back to the key of the
    // notice.
    open: (key, post) => Nav.to('/detail-kegiatan', post?.key || key),
  })

export const giatVantrelNotices = {
  NOTIFICATION_KEGIATAN_UPDATED: changed((title, text) => ({
    title: `Kegiatan '${title}' telah diperbarui`,
    text,
  })),
  NOTIFICATION_KEGIATAN_DELETED: changed((title, description) => ({
    title: 'Kegiatan telah dihapus',
    text: title || description,
  })),
} satisfies Notices
