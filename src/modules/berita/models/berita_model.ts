import { carried } from '@/posts/models/carried_model'
import { flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

export const names = list(record({ name: text('') }))
const named = record({ name: text('') })

const fields = record({
  id: required(whole()),
  /** The key of the post that carries it, by which its page finds it. */
  id_document_tweet: text(''),
  title: text(''),
  thumbnail: text(),
  details: text(''),
  url_app: text(''),
  /** The article on the portal, which not every one has. */
  warta_url: text(),
  tanggal_utc: text(),
  is_published: flag(false),
  user: record({ sekolah: named.optional() }).optional(),
  sekolah: text(''),
  categories: names,
  /** The levels of headquarters that it is for. */
  tingkatanWilayah: names,
})
/** A published article. */
export const BeritaModel = carried(fields)
export type BeritaModel = RecordOf<typeof fields>
