import type { View } from 'react-native'
import { makeFile } from './files'

/** The browser draws the view anew, with a library that comes when it is needed. */
export async function capture(view: View, name: string) {
  const { captureRef } = await import('react-native-view-shot')
  const picture = await fetch(await captureRef(view, { format: 'png', result: 'data-uri' }))
  return makeFile(await picture.arrayBuffer(), name, 'image/png')
}
