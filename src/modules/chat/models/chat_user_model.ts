import { UserModel } from '@/models/user_model'
import { type RecordOf, record, text } from '@/state/record'

/** A conversation with its last message. */
export const ChatUserModel = record({
  message: text(''),
  updated_at: text(),
  user: UserModel.optional(),
})
export type ChatUserModel = RecordOf<typeof ChatUserModel>
