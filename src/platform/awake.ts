import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { useEffect, useId } from 'react'

/** A phone that nobody touches would lock itself, also while its camera reads, others read its screen or it plays. */
export function useAwakeScreen(isNeeded = true) {
  const tag = useId()
  useEffect(() => {
    if (!isNeeded) return
    activateKeepAwakeAsync(tag).catch(() => {})
    return () => void deactivateKeepAwake(tag).catch(() => {})
  }, [isNeeded, tag])
}
