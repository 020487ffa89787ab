import type { DOMProps } from 'expo/dom'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { useReveal } from '@/components/frame/scrolled_content'
import HtmlText, { type HtmlTextProps } from './html_text'
import { whenCovered } from './typing'

const page: DOMProps = {
  useExpoDOMWebView: false,
  // Links in a text begin with https, and the page itself does not.
  onShouldStartLoadWithRequest: ({ url }) => !/^https:/i.test(url),
  setSupportMultipleWindows: false,
  scrollEnabled: false,
  hideKeyboardAccessoryView: true,
  keyboardDisplayRequiresUserAction: false,
}

/** A web view as high as its text. It doesn't know of the keyboard, so the page follows the cursor. */
export function HtmlInput(props: HtmlTextProps) {
  const [{ height, cursor }, setPlace] = useState({ height: 200, cursor: 0 })
  const line = useRef<View>(null)
  const reveal = useReveal()

  useEffect(() => {
    if (cursor) whenCovered(line.current, () => reveal(line.current))
  }, [cursor, reveal])

  return (
    <View style={{ flex: 1, height }}>
      <HtmlText {...props} onPlace={(height, cursor) => setPlace({ height, cursor })} dom={page} />
      <View ref={line} collapsable={false} style={{ position: 'absolute', top: cursor }} />
    </View>
  )
}
