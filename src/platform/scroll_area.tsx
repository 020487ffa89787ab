import {
  cloneElement,
  createContext,
  type ReactElement,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { FlatList, type RefreshControlProps, type ScrollView, TextInput, View } from 'react-native'
import { ScrollDirectionContext } from '@/state/scroll_direction'
import { Refresh } from './refresh'

export type ScrollAreaProps = {
  ref?: Ref<ScrollView>
  /** Without it, pulling down loads the list inside again; null where there is nothing to load. */
  refresh?: ReactElement<RefreshControlProps> | null
  /** Scrolls away above what is pinned. */
  above?: ReactNode
  /** Stays at the top once it is there, such as the tabs over the content. */
  pinned?: ReactNode
  /** Which of the tabs is open: another one begins at its top, or where it was left. */
  part?: number
  children: ReactNode
}

/** What a list knows of the area that it scrolls with. */
export type ScrollHost = {
  scrolled: () => number
  /** Leads to what stands under the pinned bar, or this far below: its search stays in view. */
  toTop: (below?: number) => void
  /** Brings the list up to date. */
  refresh?: () => unknown
  /** Keeps the area in place while a finger moves something in it. */
  hold?: (isHeld: boolean) => void
  /** In the browser, what scrolls. */
  area?: HTMLElement
  /** The search that somebody types in. */
  search?: View | null
  /** Where somebody left the list that has just come. */
  wanted: number
}
export const ScrollHostContext = createContext<ScrollHost | undefined>(undefined)

/** How long content may take to be as high as it was. */
const PATIENCE = 1000

/** Lists inside draw only the rows near the screen: a plain `ScrollView` would make them draw all. */
export function ScrollArea({ ref, refresh, above, pinned, part, children }: ScrollAreaProps) {
  const list = useRef<FlatList>(null)
  const head = useRef<View>(null)
  const direction = useContext(ScrollDirectionContext)
  const [place] = useState({ scrolled: 0, height: 0, start: 0, goal: 0, isOpen: false })
  const [screen, setScreen] = useState(0)
  const [bar, setBar] = useState(0)
  const [isHeld, hold] = useState(false)
  // On Android it would take the finger that holds a row, unless it is off meanwhile.
  const pulled = refresh === undefined ? <Refresh onRefresh={() => host.refresh?.()} /> : refresh
  const [host] = useState<ScrollHost>(() => ({
    scrolled: () => place.scrolled,
    toTop: (below = 0) => list.current?.scrollToOffset({ offset: place.start + below }),
    hold,
    wanted: 0,
  }))
  useImperativeHandle(ref as Ref<Pick<ScrollView, 'scrollTo'>>, () => ({
    scrollTo: (to) => typeof to === 'object' && list.current?.scrollToOffset({ offset: to.y ?? 0 }),
  }))
  /** Content that is still on its way may be too short to go there. */
  const go = () => {
    if (place.goal && place.height > place.goal) list.current?.scrollToOffset({ offset: place.goal, animated: false })
  }
  const stay = () => {
    place.goal = 0
  }
  /** Above a keyboard is room for what is found, and not for what stands before the search. */
  const showFound = (room: number) =>
    host.search?.measureInWindow((_, field) =>
      head.current?.measureInWindow((_, top) => {
        const at = field - top
        const isPinned = at >= place.start && at < Math.max(place.start, place.scrolled) + bar
        const goal = Math.min(isPinned ? place.start : at - (at < place.start ? 0 : bar), place.height - room)
        if (goal > place.scrolled) list.current?.scrollToOffset({ offset: goal })
      }),
    )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new part is what it waits for
  useEffect(() => {
    const start = place.isOpen ? place.start : 0
    place.goal = place.scrolled >= start ? Math.max(start, host.wanted) : 0
    place.isOpen = true
    host.wanted = 0
    go()
    const arrived = setTimeout(stay, PATIENCE)
    return () => clearTimeout(arrived)
  }, [part])
  return (
    <ScrollHostContext value={host}>
      <FlatList
        ref={list}
        data={[
          <View
            key="above"
            ref={head}
            onLayout={({ nativeEvent }) => {
              place.start = nativeEvent.layout.height
            }}
          >
            {above}
          </View>,
          <View key="pinned" onLayout={({ nativeEvent }) => setBar(nativeEvent.layout.height)}>
            {pinned}
          </View>,
          // A short part leaves the tabs where they are.
          <View key="content" style={pinned ? { minHeight: screen - bar } : undefined}>
            {children}
          </View>,
        ]}
        renderItem={({ item }) => item}
        stickyHeaderIndices={pinned ? [1] : undefined}
        onLayout={({ nativeEvent: { layout } }) => {
          const isAtEnd = place.scrolled > 0 && place.scrolled + screen >= place.height - 1
          // A bar that appears below would cover the last row. A keyboard leaves the field in view that it is for.
          if (isAtEnd && layout.height < screen && !TextInput.State.currentlyFocusedInput())
            list.current?.scrollToEnd({ animated: false })
          if (layout.height < screen) showFound(layout.height)
          setScreen(layout.height)
        }}
        onScroll={({ nativeEvent }) => {
          place.scrolled = nativeEvent.contentOffset.y
          direction?.follow(place.scrolled)
        }}
        onContentSizeChange={(_, height) => {
          place.height = height
          go()
        }}
        onScrollBeginDrag={stay}
        scrollEnabled={!isHeld}
        refreshControl={pulled ? cloneElement(pulled, { enabled: !isHeld }) : undefined}
        keyboardShouldPersistTaps="handled"
      />
    </ScrollHostContext>
  )
}
