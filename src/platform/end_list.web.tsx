import {
  memo,
  type ReactElement,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import type { EndListProps } from './end_list'

/** A screen of rows comes first, the others between frames. */
const FIRST = 14
/** Enough to fill the screens near the end: what somebody has read further up is not drawn for ever. */
const KEPT = 4 * FIRST

export function EndList<T>({ ref, rows, keyOf, row, above, below, onStart, style }: EndListProps<T>) {
  const area = useRef<HTMLDivElement>(null)
  const [count, setCount] = useState(FIRST)
  const toEnd = () => {
    setCount((count) => Math.min(count, KEPT))
    // The row that it leads to has yet to be drawn.
    requestAnimationFrame(() => Object.assign(area.current ?? {}, { scrollTop: 0 }))
  }
  useImperativeHandle(ref, () => ({ toEnd }))

  const look = useEffectEvent(() => {
    const { clientHeight, scrollHeight, scrollTop } = area.current as HTMLDivElement
    // It counts from the bottom, and below zero.
    if (scrollHeight + scrollTop > 3 * clientHeight) return
    if (count < rows.length) startTransition(() => setCount(count + FIRST))
    else onStart()
  })
  useEffect(() => {
    const frame = requestAnimationFrame(look)
    return () => cancelAnimationFrame(frame)
  })

  return (
    <div ref={area} onScroll={look} style={fromBelow}>
      <View style={style}>
        {count >= rows.length && above}
        {rows
          .slice(0, count)
          .reverse()
          .map((item) => (
            <Cell key={keyOf(item)} item={item} row={row} />
          ))}
        {below}
      </View>
    </div>
  )
}

type CellProps<T> = { item: T; row: (item: T) => ReactElement }

const Cell = memo(function Cell<T>({ item, row }: CellProps<T>) {
  return <div style={apart}>{row(item)}</div>
}) as <T>(props: CellProps<T>) => ReactElement

const fromBelow = { flex: 1, display: 'flex', flexDirection: 'column-reverse', overflowY: 'auto' } as const
/** The browser draws only those near the screen. */
const apart = { contentVisibility: 'auto', containIntrinsicSize: 'auto 80px' } as const
