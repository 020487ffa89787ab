import { NavigationContext } from '@react-navigation/native'
import { observable } from 'mobx'
import { useContext, useEffect } from 'react'

/** Grey blocks and failures, by the page on which they stand. */
const unready = observable.set<{ isFocused(): boolean }>([], { deep: false })

/** Whether the open page shows what it is for, so that it can be explained. */
export const isPageReady = () => ![...unready].some((page) => page.isFocused())

/** Stands in place of what a page is for. */
export function useUnready(is = true) {
  const navigation = useContext(NavigationContext)
  useEffect(() => {
    if (!is || !navigation) return
    const page = { isFocused: () => navigation.isFocused() }
    unready.add(page)
    return () => void unready.delete(page)
  }, [is, navigation])
}
