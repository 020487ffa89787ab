import { shareAsync } from 'expo-sharing'
import { Linking } from 'react-native'

/** Hands an address to the app that owns it, or offers a file to those that can read it. Fails when there is none. */
export const openLink = (address: string): Promise<unknown> =>
  address.startsWith('file:') ? shareAsync(address) : Linking.openURL(address)
