import { type ComponentProps, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { EnrichedTextInput } from 'react-native-enriched-html'

/** It takes out other addresses, also those of pictures that were just picked. */
const options = { linkRegex: /^(https?:|blob:|\/(?!\/))/i }

/** This editor breaks the page unless it comes in with a second render. */
export function HtmlInput(props: ComponentProps<typeof EnrichedTextInput>) {
  const [isReady, setReady] = useState(false)
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => setReady(true), [])
  // It leaves out what screen readers say.
  useEffect(() => {
    const input = place.current?.querySelector('[contenteditable]')
    const spoken = Object.entries(props).filter(([name]) => name.startsWith('aria-'))
    for (const [name, value] of [['role', 'textbox'], ['aria-multiline', true], ...spoken]) {
      input?.setAttribute(`${name}`, `${value}`)
    }
  })
  return (
    <div ref={place} style={{ display: 'contents' }}>
      {isReady && <EnrichedTextInput sanitizationConfig={options} {...props} />}
    </div>
  )
}
