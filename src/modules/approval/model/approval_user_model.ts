import { record, text } from '@/state/record'

/** The member whom a request is about. */
export const UserDetail = record({
  userId: text(),
  displayName: text(''),
  profilePic: text(),
  ntaPrimer: text(''),
  golVantrel: text(''),
  pangkalan: text(''),
  kwarran: text(''),
  kwarcab: text(''),
  kwarda: text(''),
})

/** Who has decided it. */
export const UserApproval = record({ displayName: text(''), golVantrel: text('') })
