import { flag, type RecordOf, record, text } from '@/state/record'

/** A message as it stands in the documents of the cloud, which older versions of the app read and write, too. */
export const ChatMessage = record({
  key: text(''),
  sender_id: text(''),
  message: text(''),
  receiverId: text(''),
  /** Its receiver has put it away. */
  seen: flag(false),
  image: text(),
  /** By the clocks of western Indonesia, so that texts sort like moments. */
  created_at: text(''),
  senderName: text(''),
  timeStamp: text(''),
})
export type ChatMessage = RecordOf<typeof ChatMessage>

/** Stands in place of what its sender has deleted. */
export const DELETED = 'Pesan telah dihapus'
