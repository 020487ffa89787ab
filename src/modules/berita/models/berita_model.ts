import { list, type RecordOf, record, text, whole } from '@/utils/record'

/** A published article. */
export const BeritaModel = record({
  id: whole(),
  /** The key of the post that carries it, by which its page finds it. */
  id_document_tweet: text(''),
  title: text(''),
  thumbnail: text(),
  url_app: text(''),
  tanggal_utc: text(),
  categories: list(record({ name: text('') })),
})
export type BeritaModel = RecordOf<typeof BeritaModel>
