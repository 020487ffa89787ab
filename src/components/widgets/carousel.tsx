import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native'
import { covered } from '@/components/frame/overlay_host'
import { isByKey } from '@/platform/focus'
import { isStill } from '@/platform/motion'
import { useScreenSize } from '@/platform/screen'
import { snapping } from '@/platform/snapping'

type Props<T> = {
  items: T[]
  /** The part of the screen's width that a slide takes; less than all of it shows the neighbours. */
  share?: number
  /** Goes on by itself after this time, but not under a finger or while keys are at it. */
  every?: number
  children: (item: T) => ReactNode
  /** Says which slide is in view, and may bring another there. */
  dots: (index: number, show: (index: number) => void) => ReactNode
}

/** Slides without an end: the last ones also stand before the first, and the first after the last. */
export function Carousel<T>({ items, share = 1, every, children, dots }: Props<T>) {
  const { width } = useScreenSize()
  const isFocused = useIsFocused()
  const slide = width * share
  const margin = (width - slide) / 2
  const first = items.length > 1 ? 2 : 0
  const places = first ? [...items.slice(-2), ...items, ...items.slice(0, 2)] : items
  const isCopy = (place: number) => place < first || place >= first + items.length

  const view = useRef<ScrollView>(null)
  const [place, setPlace] = useState(first)
  const [isHeld, setHeld] = useState(false)
  const show = (to: number, animated = true) => view.current?.scrollTo({ x: to * slide, animated })

  const stay = useEffectEvent(() => show(place, false))
  // biome-ignore lint/correctness/useExhaustiveDependencies: another width moves all slides
  useLayoutEffect(() => stay(), [slide])

  const isMoving = !!first && !isHeld && isFocused && !isStill
  const goOn = useEffectEvent(() => show(place + 1))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide is shown for the whole time
  useEffect(() => {
    if (!every || !isMoving) return
    const timer = setTimeout(goOn, every)
    return () => clearTimeout(timer)
  }, [every, isMoving, place])

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const at = nativeEvent.contentOffset.x / slide
    const next = Math.round(at)
    if (next !== place) setPlace(next)
    if (Math.abs(at - next) > 0.01 || !isCopy(next)) return
    show(next < first ? next + items.length : next - items.length, false)
  }
  const hold = {
    onTouchStart: () => setHeld(true),
    onTouchEnd: () => setHeld(false),
    onTouchCancel: () => setHeld(false),
  }
  return (
    // Enter opens the slide with the focus, wherever that has gone. After a tap, the focus only happens to be there.
    <View onFocus={() => setHeld(isByKey())} onBlur={() => setHeld(false)}>
      <ScrollView
        ref={view}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: first * slide, y: 0 }}
        contentContainerStyle={{ paddingHorizontal: margin }}
        onScroll={scrolled}
        scrollEventThrottle={16}
        {...snapping(slide, margin)}
        {...hold}
      >
        {places.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide and its copy are the same item
          <View key={index} {...covered(isCopy(index))} style={{ width: slide }}>
            {children(item)}
          </View>
        ))}
      </ScrollView>
      {dots((place - first + items.length) % items.length, (index) => show(first + index))}
    </View>
  )
}
