import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { noteDepth } from '@/state/shown'

type Loaded = Parameters<typeof noteDepth>[0] & {
  /** For whoever sees it first. */
  start(): void
  /** For whoever comes back to its page. */
  comeBack(): void
}

/** Loads what is shown here, and brings it up to date when its page is the top one again. */
export function useLoaded(data: Loaded, isKept = false) {
  const navigation = useContext(NavigationContext)
  const page = useContext(NavigationRouteContext)?.key
  useEffect(() => data.start(), [data])
  useEffect(() => {
    if (!navigation) return
    return noteDepth(data, () => {
      const { routes, index } = navigation.getState()
      return index - routes.findIndex(({ key }) => key === page)
    })
  }, [data, navigation, page])
  useEffect(() => {
    if (!navigation || isKept) return
    let wasLeft = false
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true
      }),
      navigation.addListener('focus', () => wasLeft && data.comeBack()),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [data, navigation, isKept])
}
