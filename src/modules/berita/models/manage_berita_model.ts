import { BeritaCategory } from '@/constants/type/berita_type'
import { alsoAs, custom, date, flag, type RecordOf, record, required, text, whole } from '@/state/record'
import { names } from './berita_model'

/** How far an article is, by the number that the back end has for it. */
export const statuses = [
  { text: 'Draf', color: 'ink', fill: 'plainFill' },
  { text: 'Disetujui Terbit', color: 'secondary', fill: 'secondaryFill' },
  { text: 'Dalam Proses', color: 'tertiary', fill: 'tertiaryFill' },
  { text: 'Ditolak', color: 'error', fill: 'errorFill' },
] as const

/** An article on its way to the readers. */
export const ManageBeritaModel = record({
  id: required(whole()),
  title: text(''),
  thumbnail: text(),
  details: text(''),
  status: whole(0),
  is_published: flag(false),
  /** Stands on the portal, too. */
  is_warta: flag(false),
  /** The signed-in person is to decide on it. */
  is_need_approval: flag(false),
  created_at: text(''),
  warta_url: text(),
  user: record({ sekolah: record({ name: text(''), photo: text() }).optional() }).optional(),
  kwartir: alsoAs(text(''), 'sekolah'),
  /** The unit that it comes from. */
  sekolah: text(''),
  categories: names,
  /** The levels of headquarters that it is for. */
  tingkatanWilayah: names,
})
export type ManageBeritaModel = RecordOf<typeof ManageBeritaModel>

/** What happened to an article. */
export const RiwayatBeritaModel = record({ approved_by: text('-'), status: whole(0), created_utc: date() })
export type RiwayatBeritaModel = RecordOf<typeof RiwayatBeritaModel>

const categories = Object.values(BeritaCategory)
/** An article, and the list that says what may be done with it. */
export const ManageBeritaArg = record({
  id: required(whole()),
  category: custom((value) => categories.find((category) => category === value) ?? BeritaCategory.MyBerita),
})
export type ManageBeritaArg = RecordOf<typeof ManageBeritaArg>
