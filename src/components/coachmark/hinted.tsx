import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { openPopup } from '@/components/forms/popup'
import { AppText } from '@/components/label/app_text'
import { isTyping } from '@/platform/typing'
import { overlay } from '@/utils/overlay'
import { Preferences, type ShownOnce } from '@/utils/preferences'
import { Sizes } from '@/utils/sizes'

const SETTLING = 5000
const READING = 4000

type Props = { hint: ShownOnce; text: string; children: ReactNode }

/** Says once what a control without words is for, when the person has had a look around. */
export function Hinted({ hint, text, children }: Props) {
  const view = useRef<View>(null)
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused || Preferences.isShown(hint)) return
    const timer = setTimeout(() => {
      if (overlay.loading || overlay.dialogs.length || isTyping()) return
      Preferences.addShown(hint)
      openPopup(view.current, (close) => <Hint text={text} onRead={close} />)
    }, SETTLING)
    return () => clearTimeout(timer)
  }, [isFocused, hint, text])
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  )
}

function Hint({ text, onRead }: { text: string; onRead: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is read once
  useEffect(() => {
    const timer = setTimeout(onRead, READING)
    return () => clearTimeout(timer)
  }, [])
  return <AppText style={{ padding: Sizes.size12 }}>{text}</AppText>
}
