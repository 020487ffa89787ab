import { shareAsync } from 'expo-sharing'
import { Platform, Share } from 'react-native'
import { namedCopy, type PickedFile } from './files'

/** Opens the phone's share sheet. False when the user turned back, as far as the phone tells. */
export async function shareText(title: string, text: string) {
  const { action } = await Share.share({ title, message: text }, { subject: title })
  return action !== Share.dismissedAction
}

/** The same with a file, for which Android takes no text. */
export async function shareFile(title: string, text: string, file: PickedFile) {
  const url = await namedCopy(file)
  if (Platform.OS === 'ios') await Share.share({ title, message: text, url }, { subject: title })
  else await shareAsync(url, { dialogTitle: title, mimeType: file.type })
}
