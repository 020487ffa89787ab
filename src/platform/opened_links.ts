import { Linking } from 'react-native'

/** The newest link that nobody has heard of: one that comes before the sign-in waits for it. */
let waiting = ''
const wait = (address: string) => {
  waiting = address
}
let tell = wait

/** Links that phones hand to the app, also those with its own scheme in place of https. */
const hear = (address: string | null) => address && tell(address.replace(/^mervosa:/, 'https:'))

export function keepLinks() {
  Linking.getInitialURL().then(hear)
  Linking.addEventListener('url', ({ url }) => hear(url))
}

export function listenToLinks(onLink: (address: string) => void) {
  tell = onLink
  if (waiting) onLink(waiting)
  waiting = ''
  return () => {
    if (tell === onLink) tell = wait
  }
}
