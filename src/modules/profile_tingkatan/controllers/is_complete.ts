import { MessageUtils } from '@/utils/message_utils'

/** Says why nothing is sent, also where the field that lacks something is out of sight. */
export function isComplete(form: { isValid(): boolean }) {
  if (form.isValid()) return true
  MessageUtils.failed('Silakan lengkapi form terlebih dahulu')
  return false
}
