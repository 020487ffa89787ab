import { MessageUtils } from '@/utils/message_utils'
import { cloud } from './cloud/cloud'
import { CodeError } from './page_code.web'

export function catchErrors() {
  // The browser tells here of late layouts, too, which are no errors.
  addEventListener('error', ({ error }) => error && cloud.reportError(error))
  addEventListener('unhandledrejection', ({ reason }) => {
    // Whoever tapped waits for what this code would do.
    if (reason instanceof CodeError) MessageUtils.failed(reason.message)
    else cloud.reportError(reason)
  })
}
