import type { View } from 'react-native'
import { failed } from './captured'
import { makeFile } from './files'
import { loadPage } from './page_code'

/** The browser draws the view anew, with a library that comes when it is needed. */
export async function capture(view: View, name: string, widthOf?: (width: number) => number) {
  const { captureRef } = await loadPage(() => import('react-native-view-shot'))
  const { offsetWidth, offsetHeight } = view as unknown as HTMLElement
  const width = widthOf?.(offsetWidth)
  const size = width && { width, height: Math.round((offsetHeight * width) / offsetWidth) }
  const address = await captureRef(view, { format: 'png', result: 'data-uri', ...size }).catch(failed)
  const picture = await fetch(address)
  return makeFile(await picture.arrayBuffer(), name, 'image/png')
}
