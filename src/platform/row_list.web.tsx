import {
  memo,
  type ReactElement,
  startTransition,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import { placeIn } from '@/state/list_place'
import type { RowListProps } from './row_list'
import { ScrollArea, type ScrollHost, ScrollHostContext } from './scroll_area'

export function RowList<T>({ header, footer, style, ...rest }: RowListProps<T>) {
  const content = (
    <View style={style}>
      {header}
      <Rows {...rest} />
      {footer}
    </View>
  )
  const refresh = rest.onRefresh ? undefined : null
  return useContext(ScrollHostContext) ? content : <ScrollArea refresh={refresh}>{content}</ScrollArea>
}

const FIRST = 1
/** Whoever comes back to a list finds the screen full. */
const AGAIN = 4

type RowsProps<T> = Omit<RowListProps<T>, 'header' | 'footer' | 'style'>

/** Draws the rows near the screen, a new one in each frame; empty blocks are as high as those above and below. */
function Rows<T>({ list, rows, keyOf, row, separator, rowHeight, onRefresh, onEnd }: RowsProps<T>) {
  const element = useRef<HTMLDivElement>(null)
  const host = useContext(ScrollHostContext) as ScrollHost
  const place = placeIn(list)
  const { heights } = place
  // The browser forgets it while the page is covered.
  const scrolled = useRef(0)
  const [{ from, to }, setDrawn] = useState({
    from: Math.max(0, place.count - FIRST),
    to: place.count + (heights.size ? AGAIN : FIRST),
  })

  const average = rowHeight ?? sum([...heights.values()]) / (heights.size || 1)
  const heightOf = (item: T) => heights.get(keyOf(item)) ?? average
  const above = sum(rows.slice(0, from).map(heightOf))
  const below = sum(rows.slice(to).map(heightOf))

  const here = () => element.current as HTMLElement
  /** The row at this distance from the top of the list. */
  const rowAt = (y: number) => {
    let index = Math.min(from, rows.length)
    let top = above
    while (index > 0 && top > y) top -= heightOf(rows[--index] as T)
    while (index < rows.length && top <= y) top += heightOf(rows[index++] as T)
    return Math.max(0, index - 1)
  }

  const look = useEffectEvent(() => {
    const screen = host.area
    const height = screen?.clientHeight
    // A page that another one covers has no height, and keeps what it shows. One that closes hears of its last frame.
    if (!height || !element.current) return
    const cells = Array.from(here().children).slice(1, -1) as HTMLElement[]
    for (const [index, cell] of cells.entries()) {
      const item = rows[from + index]
      if (item && cell.offsetHeight) heights.set(keyOf(item), cell.offsetHeight)
    }
    // Without a height the rest of a long list would seem to fit the screen. The first rows have just told theirs.
    if (!average && heights.size) return setDrawn((drawn) => ({ ...drawn }))
    const top = screen.getBoundingClientRect().top - here().getBoundingClientRect().top
    place.count = top > 0 ? rowAt(top) : 0
    scrolled.current = screen.scrollTop
    const next = {
      from: Math.min(rowAt(top), Math.max(rowAt(top - height), from - 1)),
      to: Math.max(rowAt(top + height), Math.min(rowAt(top + 2.25 * height), to)) + 1,
    }
    // Rows that have left go together with the next one that comes, whose drawing holds up no frame.
    if (next.from < from || Math.min(next.to, rows.length) > to) startTransition(() => setDrawn(next))
    if (next.to >= rows.length) onEnd?.()
  })

  useLayoutEffect(() => {
    host.refresh = onRefresh
  }, [host, onRefresh])
  useLayoutEffect(() => {
    host.wanted = place.scrolled
    place.toTop = host.toTop
    place.now = () => scrolled.current
    return () => {
      Object.assign(place, { toTop: undefined, now: undefined, scrolled: host.scrolled() })
    }
  }, [host, place])
  useEffect(() => {
    let frame = 0
    const lookSoon = () => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(look)
    }
    const sizes = new ResizeObserver(lookSoon)
    sizes.observe(element.current as HTMLElement)
    host.area?.addEventListener('scroll', lookSoon, { passive: true })
    return () => {
      cancelAnimationFrame(frame)
      sizes.disconnect()
      host.area?.removeEventListener('scroll', lookSoon)
    }
  }, [host])
  useEffect(() => {
    const frame = requestAnimationFrame(look)
    return () => cancelAnimationFrame(frame)
  })

  return (
    <div ref={element}>
      <div style={{ height: above }} />
      {rows.slice(from, to).map((item, index) => (
        <Cell key={keyOf(item)} item={item} row={row} separator={from + index > 0 ? separator : undefined} />
      ))}
      <div style={{ height: below }} />
    </div>
  )
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

type CellProps<T> = { item: T; row: (item: T) => ReactElement; separator?: () => ReactElement }

const Cell = memo(function Cell<T>({ item, row, separator }: CellProps<T>) {
  return (
    <div style={apart}>
      {separator?.()}
      {row(item)}
    </div>
  )
}) as <T>(props: CellProps<T>) => ReactElement

/** A change in one row paints no other; shadows may reach out. A row is as wide as the list, whatever it holds. */
const apart = { display: 'flex', flexDirection: 'column', contain: 'paint', overflowClipMargin: '20px' } as const
