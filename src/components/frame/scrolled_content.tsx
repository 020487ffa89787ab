/*
 * Lets views inside a scrolled page ask to be scrolled into sight. The function handed down by
 * context measures a view against the content and moves the `ScrollView`; fields reported by
 * `listenToCoveredFields` take the same path.
 */
import { createContext, type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { type HostInstance, type ScrollView, View, type ViewProps } from 'react-native'
import { listenToCoveredFields } from '@/platform/typing'
import { Sizes } from '@/utils/sizes'

/**
 * Outside a `ScrolledContent` the default does nothing, so callers need no check.
 */
const Reveal = createContext<(view: HostInstance | null, animated?: boolean, above?: number) => void>(() => {})

/** Brings a view of the scrolled page into sight. */
export const useReveal = () => useContext(Reveal)

/** What stands in a page's `ScrollView`. */
export function ScrolledContent({ scroll, ...rest }: ViewProps & { scroll: RefObject<ScrollView | null> }) {
  const content = useRef<View>(null)
  // Made once, so the effect below does not subscribe again on each render.
  const [reveal] = useState(() => (view: HostInstance | null, animated = true, above = Sizes.size20) => {
    // A view 300 down the content with `above` 60 scrolls the page to 240.
    if (content.current)
      view?.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ y: y - above, animated }))
  })
  // With its label.
  useEffect(() => listenToCoveredFields((field) => reveal(field, true, Sizes.size60)), [reveal])
  return (
    <Reveal value={reveal}>
      <View ref={content} {...rest} />
    </Reveal>
  )
}
