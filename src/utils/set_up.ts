import { cloud } from '@/platform/cloud/cloud'
import { Preferences } from './preferences'

/** The account that this opens is not in use before its owner has chosen a name and a password. */
export function beginSetUp(uid: string) {
  Preferences.addUserIdBefore(Preferences.getUserId())
  Preferences.addUserId(uid)
}

export const endSetUp = () => Preferences.addUserIdBefore()

/** Whoever turns back, or closes the app, leaves the account as it is and the session as it was. */
export async function leaveSetUp() {
  const userId = Preferences.getUserIdBefore()
  if (userId === undefined) return false
  endSetUp()
  Preferences.addUserId(userId)
  await cloud.signOut()
  return true
}
