import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'

const APP = 'Mervosa'

/** Until it has turned the page, the browser would give the title to the one before. */
export const tellTitle = (title?: string) =>
  setTimeout(() => {
    document.title = title ? `${title} | ${APP}` : APP
  })

/** The window is called by the page for as long as that is on top. */
export function usePageTitle(title?: string) {
  const navigation = useContext(NavigationContext)
  useEffect(() => {
    if (!navigation || !title) return
    if (navigation.isFocused()) tellTitle(title)
    return navigation.addListener('focus', () => void tellTitle(title))
  }, [navigation, title])
}
