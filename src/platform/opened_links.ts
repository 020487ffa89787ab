import { Linking } from 'react-native'

/** The link that started the app, for the first who listens. */
let first: Promise<string | null> = Linking.getInitialURL()

/** Links that phones hand to the app, also those with its own scheme in place of https. */
export function listenToLinks(onLink: (address: string) => void) {
  const hear = (address: string) => onLink(address.replace(/^mervosa:/, 'https:'))
  first.then((address) => address && hear(address))
  first = Promise.resolve(null)
  const listening = Linking.addEventListener('url', ({ url }) => hear(url))
  return () => listening.remove()
}
