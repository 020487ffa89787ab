import { copyText } from '@/platform/clipboard'
import { MessageUtils } from './message_utils'

/** Not every browser allows it, such as those within other apps: only what was copied is told. */
export async function copy(text: string, tell: () => unknown) {
  try {
    await copyText(text)
  } catch {
    return MessageUtils.failed('Teks tidak dapat disalin')
  }
  tell()
}
