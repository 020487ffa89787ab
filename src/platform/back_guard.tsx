import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { BackHandler } from 'react-native'

/** The phone's back button does nothing while the page that holds this is on top. */
export function BackGuard() {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    const held = BackHandler.addEventListener('hardwareBackPress', () => true)
    return () => held.remove()
  }, [isFocused])
  return null
}
