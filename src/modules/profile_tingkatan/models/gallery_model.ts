import { type RecordOf, record, required, text, whole } from '@/state/record'

/** A photo or a video of one of an organisation's activities. */
export const GalleryModel = record({
  id: required(whole()),
  judul: text('-'),
  description: text('-'),
  /** Of the photo itself, or of the video's page. */
  url: text(''),
  event_judul: text('-'),
  created_at: text(''),
})
export type GalleryModel = RecordOf<typeof GalleryModel>
