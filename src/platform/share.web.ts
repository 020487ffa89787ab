import { MessageUtils } from '@/utils/message_utils'
import { copyText } from './clipboard.web'
import { type PickedFile, saveToDownloads } from './files'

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

/** And a file is saved there. */
export async function shareFile(title: string, text: string, file: PickedFile) {
  const shared = { title, text, files: [file as unknown as File] }
  if (!navigator.canShare?.(shared)) {
    await saveToDownloads(file)
    return MessageUtils.general('Berkas disimpan')
  }
  // Whoever turns back makes it fail.
  await navigator.share(shared).catch(() => {})
}
