import { MessageUtils } from '@/utils/message_utils'
import { copyText } from './clipboard.web'

/** Browsers on a computer have no share sheet: there the text is copied. */
export async function shareText(title: string, text: string) {
  if (!navigator.share) {
    await copyText(text)
    MessageUtils.general('Tautan disalin')
    return true
  }
  return navigator.share({ title, text }).then(
    () => true,
    () => false,
  )
}
