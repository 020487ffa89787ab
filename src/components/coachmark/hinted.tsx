/*
 * Wraps a control and, once per `hint` key, shows a text at it for a short while. A first timer
 * lets the page settle; then, if the page is focused, free and ready, the control is measured and
 * the popup is put into the shared `overlay.hint`. Preferences remember the key, so that later
 * visits stay quiet.
 */
import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Popup } from '@/components/forms/popup'
import { AppText } from '@/components/label/app_text'
import { isPageReady } from '@/components/loading/unready'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Appear } from '@/platform/motion'
import { isPageFree, overlay, rectOf } from '@/utils/overlay'
import { Preferences, type ShownOnce } from '@/utils/preferences'
import { Sizes } from '@/utils/sizes'

type Props = {
  hint: ShownOnce
  text: string
  /** How long people look around first, and how long they read, in milliseconds. */
  after?: number
  stays?: number
  children: ReactNode
}

/** Says once what a control without words is for, when the person has had a look around. */
export const Hinted = observer(function Hinted({ hint, text, after = 5000, stays = 4000, children }: Props) {
  const view = useRef<View>(null)
  const [isSettled, setSettled] = useState(false)
  // `useIsFocused` stands first because a hook has to run in every render; behind an `&&` it could
  // be skipped.
  const isDue = useIsFocused() && isSettled && isPageFree() && isPageReady()
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), after)
    return () => clearTimeout(timer)
  }, [after])
  useEffect(() => {
    if (!isDue || Preferences.isShown(hint)) return
    // Measuring takes time, and the hint may have ended meanwhile. Without this flag a late answer
    // would put up a popup that no timer removes.
    let isOver = false
    const end = () => {
      isOver = true
      overlay.hint = undefined
    }
    rectOf(view.current).then((anchor) => {
      if (isOver) return
      // Noted only once the place is known: a hint that ended before that can still come another
      // time.
      Preferences.addShown(hint)
      overlay.hint = (
        // Screen readers know the control by its name.
        <Appear aria-hidden style={styles.place}>
          <Popup anchor={anchor}>
            <CustomOnTap tabIndex={-1} onTap={end}>
              <AppText style={{ padding: Sizes.size12 }}>{text}</AppText>
            </CustomOnTap>
          </Popup>
        </Appear>
      )
    })
    // Runs from the start of measuring: if that takes 300 of 4000 ms, 3700 are left to read.
    const timer = setTimeout(end, stays)
    return () => {
      clearTimeout(timer)
      end()
    }
  }, [isDue, hint, text, stays])
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  )
})

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } })
