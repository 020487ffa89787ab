import { Share } from 'react-native'

/** Opens the phone's share sheet. False when the user turned back, as far as the phone tells. */
export async function shareText(title: string, text: string) {
  const { action } = await Share.share({ title, message: text }, { subject: title })
  return action !== Share.dismissedAction
}
