import { createContext, useContext, useLayoutEffect, useRef, useState } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { ScrollDirectionContext } from '@/state/scroll_direction'
import { useTheme } from '@/utils/theme'
import { Refresh } from './refresh'
import type { ScrollAreaProps, ScrollHost } from './scroll_area'
import { isTyping } from './typing'

export const ScrollHostContext = createContext<ScrollHost | undefined>(undefined)

export function ScrollArea({ ref, refresh, above, pinned, part, children }: ScrollAreaProps) {
  const { colors } = useTheme()
  const top = useRef<View>(null)
  const direction = useContext(ScrollDirectionContext)
  const screen = useRef(0)
  const [host] = useState(() => {
    const made: ScrollHost = {
      scrolled: () => made.area?.scrollTop ?? 0,
      toTop: (below = 0) => {
        const above = top.current as unknown as HTMLElement | null
        if (made.area && above) made.area.scrollTop = above.offsetHeight + below
      },
      hold: (isHeld) => {
        if (made.area) made.area.style.overflowY = isHeld ? 'hidden' : ''
      },
      wanted: 0,
    }
    return made
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new part is what it waits for
  useLayoutEffect(() => {
    const head = top.current as unknown as HTMLElement
    const area = head.parentElement?.parentElement as HTMLElement
    // To measure costs a layout of its own, which a new page at its top can do without.
    const isNew = !host.area
    host.area = area
    if (isNew && !pinned && !host.wanted) return
    const start = isNew ? 0 : head.offsetHeight
    // A short part leaves the tabs where they are.
    const bar = head.nextElementSibling as HTMLElement
    const content = bar.nextElementSibling as HTMLElement
    if (pinned) content.style.minHeight = `${area.clientHeight - bar.offsetHeight}px`
    if (area.scrollTop >= start) area.scrollTop = Math.max(start, host.wanted)
    host.wanted = 0
  }, [part])
  return (
    <ScrollHostContext value={host}>
      <ScrollView
        ref={ref}
        refreshControl={refresh === undefined ? <Refresh onRefresh={() => host.refresh?.()} /> : (refresh ?? undefined)}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onLayout={({ nativeEvent: { layout } }) => {
          const { area } = host
          const isAtEnd = !!area?.scrollTop && area.scrollTop + screen.current >= area.scrollHeight - 1
          // A bar that appears below would cover the last row. A keyboard leaves the field in view that it is for.
          if (isAtEnd && !isTyping()) area.scrollTop = area.scrollHeight
          if (layout.height < screen.current) showFound(host, top.current)
          screen.current = layout.height
        }}
        onScroll={direction && (({ nativeEvent }) => direction.follow(nativeEvent.contentOffset.y))}
        style={{ backgroundColor: colors.background }}
      >
        <View ref={top}>{above}</View>
        <View style={sticky}>{pinned}</View>
        <View>{children}</View>
      </ScrollView>
    </ScrollHostContext>
  )
}

/** Above a keyboard is room for what is found, and not for what stands before the search. */
function showFound({ area, search }: ScrollHost, head: View | null) {
  const field = search as unknown as HTMLElement | undefined
  const bar = (head as unknown as HTMLElement | null)?.nextElementSibling
  if (!area || !field || !bar) return
  const isPinned = bar.contains(field)
  const goal = (isPinned ? bar : field).getBoundingClientRect().top - (isPinned ? 0 : bar.clientHeight)
  area.scrollTop += Math.max(0, goal - area.getBoundingClientRect().top)
}

const sticky = { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle
