import { createContext, type RefObject, useContext, useRef, useState } from 'react'
import { type ScrollView, View, type ViewProps } from 'react-native'
import { Sizes } from '@/utils/sizes'

const Reveal = createContext<(view: View | null, animated?: boolean) => void>(() => {})

/** Brings a view of the scrolled page into sight. */
export const useReveal = () => useContext(Reveal)

/** What stands in a page's `ScrollView`. */
export function ScrolledContent({ scroll, ...rest }: ViewProps & { scroll: RefObject<ScrollView | null> }) {
  const content = useRef<View>(null)
  const [reveal] = useState(() => (view: View | null, animated = true) => {
    if (content.current)
      view?.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ y: y - Sizes.size20, animated }))
  })
  return (
    <Reveal value={reveal}>
      <View ref={content} {...rest} />
    </Reveal>
  )
}
