import { useIsFocused } from '@react-navigation/native'
import { observable } from 'mobx'
import { type RefObject, useEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import { useReveal } from '@/components/frame/scrolled_content'
import type { TargetKey } from '@/controllers/tutorial/tours'

export type Mark = {
  targetKey: TargetKey
  view: RefObject<View | null>
  next: RefObject<(() => unknown) | undefined>
  reveal: ReturnType<typeof useReveal>
}

/** The marked controls of the page that is open. */
export const marks = observable.set<Mark>([], { deep: false })

type Props = ViewProps & {
  /** The step of a tour that explains the control. */
  targetKey?: TargetKey
  /** Opens the page on which the tour goes on. */
  onNext?: () => unknown
}

/** Marks the control in it for the tours. What shows them is loaded when one is due. */
export function SowcaseWidgetFunc({ targetKey, onNext, ...rest }: Props) {
  const view = useRef<View>(null)
  const next = useRef(onNext)
  const reveal = useReveal()
  const isFocused = useIsFocused()
  useEffect(() => {
    next.current = onNext
  })
  useEffect(() => {
    if (!targetKey || !isFocused) return
    const mark = { targetKey, view, next, reveal }
    marks.add(mark)
    return () => void marks.delete(mark)
  }, [targetKey, isFocused, reveal])
  return <View ref={view} {...rest} />
}
