import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { noteView } from '@/state/shown'

type Loaded = Parameters<typeof noteView>[0] & {
  /** For whoever sees it first. */
  start(): void
  /** For whoever comes back to its page. */
  comeBack(): void
}

/** Loads what is shown here, and brings it up to date when its page is the top one again. `isKept`: only after a change. */
export function useLoaded(data: Loaded, isKept = false) {
  const navigation = useContext(NavigationContext)
  useEffect(() => data.start(), [data])
  useEffect(() => {
    if (!navigation) return
    let wasLeft = false
    const stops = [
      noteView(data, navigation.isFocused),
      navigation.addListener('blur', () => {
        wasLeft = true
      }),
      navigation.addListener('focus', () => wasLeft && (isKept ? data.start() : data.comeBack())),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [data, navigation, isKept])
}
