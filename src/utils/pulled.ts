import { useState } from 'react'

/** The wheel turns only for those who have pulled, not whenever the list loads. */
export function usePulled(onRefresh: () => unknown) {
  const [isBusy, setIsBusy] = useState(false)
  const refresh = async () => {
    setIsBusy(true)
    await onRefresh()
    setIsBusy(false)
  }
  return { isBusy, refresh }
}
