import { type ComponentProps, useLayoutEffect, useState } from 'react'
import { EnrichedTextInput } from 'react-native-enriched-html'

export type {
  EnrichedTextInputInstance as HtmlInputHandle,
  OnChangeStateEvent as HtmlLooks,
} from 'react-native-enriched-html'

/** The browser's editor takes out other addresses, also those of pictures that were just picked. */
const browserOptions = { linkRegex: /^(https?:|blob:|\/(?!\/))/i }

/** The browser's editor breaks the page unless it comes in with a second render. */
export function HtmlInput(props: ComponentProps<typeof EnrichedTextInput>) {
  const [isReady, setReady] = useState(false)
  useLayoutEffect(() => setReady(true), [])
  return isReady && <EnrichedTextInput sanitizationConfig={browserOptions} {...props} />
}
