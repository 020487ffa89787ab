/*
 * Declares the fields of a recommended person once, as a runtime record and as the type derived
 * from it.
 */
import { type RecordOf, record, text } from '@/state/record'

/** Somebody to get to know. */
export const UserRecomModel = record({
  userId: text(''),
  displayName: text('-'),
  profilePic: text(),
  golVantrel: text('-'),
})
export type UserRecomModel = RecordOf<typeof UserRecomModel>
