import { useEffect } from 'react'
import type { Lifetime } from '@/state/lifetime'

export { notePlace } from './browser_back'

/** While it is needed, the browser asks before it leaves the app or loads it anew. */
export function useReloadGuard(isNeeded: boolean, session: Lifetime) {
  useEffect(() => {
    if (!isNeeded) return
    const ask = (event: BeforeUnloadEvent) => session.isOver || event.preventDefault()
    addEventListener('beforeunload', ask)
    return () => removeEventListener('beforeunload', ask)
  }, [isNeeded, session])
}
