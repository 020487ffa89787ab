import { carried } from '@/posts/models/carried_model'
import { type RecordOf, record, required, text, whole } from '@/state/record'

const fields = record({
  id: required(whole()),
  /** The key of the post that carries it, by which its page finds it. */
  id_document_tweet: text(''),
  title: text(''),
  thumbnail: text(),
  /** The address of the whole book. */
  attachment: text(),
  url_video: text(''),
  details: text(''),
  created_at: text(''),
})
/** A book, a bulletin or a video. */
export const LibraryModel = carried(fields)
export type LibraryModel = RecordOf<typeof fields>
