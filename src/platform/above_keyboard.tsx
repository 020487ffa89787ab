import { useEffect, useState } from 'react'
import { Keyboard, type KeyboardEvent, View, type ViewProps } from 'react-native'

/** Leaves the keyboard free, also one that was there before: `KeyboardAvoidingView` hears only of those that come. */
export function AboveKeyboard({ style, ...rest }: ViewProps) {
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY)
  const [end, setEnd] = useState(0)
  useEffect(() => {
    const move = (event: KeyboardEvent) => {
      Keyboard.scheduleLayoutAnimation(event)
      setTop(event.endCoordinates.screenY)
    }
    // Only iPhones tell beforehand.
    const listeners = [
      Keyboard.addListener('keyboardWillShow', move),
      Keyboard.addListener('keyboardDidShow', move),
      Keyboard.addListener('keyboardWillHide', () => setTop(undefined)),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return (
    <View
      {...rest}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, { paddingBottom: Math.max(0, end - (top ?? end)) }]}
    />
  )
}
