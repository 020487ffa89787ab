/*
 * Maps each kind of news notification to its icon, its text and the page that it opens. Published
 * articles open by their key, those on the news desk by number and category.
 */
import { BeritaCategory } from '@/constants/type/berita_type'
import { alsoAs, record, text, whole } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

/** An article that is gone leaves an empty record behind. */
const Asked = record({ id: whole(), title: text(''), kwartir: alsoAs(text(''), 'sekolah') })

/**
 * The id in the record wins; without one the key is read as a number, so "42" opens article 42.
 * The category matters: opened from `ApprovalBerita`, an article cannot be edited.
 */
const open = (category: BeritaCategory) => (key: string, berita?: { id?: number }) =>
  Nav.to('/detail-manage-berita-page', { id: berita?.id ?? Number(key), category })
const decided = (outcome: string) =>
  notice({
    icon: 'berita-in',
    model: Asked,
    line: () => ({ title: `Permintaan persetujuan penerbitan berita ${outcome}`, photos: [] }),
    open: open(BeritaCategory.MyBerita),
  })

export const beritaNotices = {
  NOTIFICATION_BERITA: notice({ icon: 'menu-news', open: (key) => Nav.to('/detail-berita-page', key) }),
  NOTIFICATION_BERITA_REQUEST_APPROVE: notice({
    icon: 'berita-in',
    model: Asked,
    // An empty `kwartir` falls through to the title.
    line: ({ title, kwartir }) => ({
      title: 'Permintaan persetujuan penerbitan berita',
      text: kwartir || title,
    }),
    open: open(BeritaCategory.ApprovalBerita),
  }),
  REQUEST_BERITA_APPROVED: decided('disetujui'),
  REQUEST_BERITA_REJECTED: decided('ditolak'),
} satisfies Notices
