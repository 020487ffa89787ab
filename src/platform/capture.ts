import { PixelRatio, Platform, type View } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import { failed } from './captured'
import { fileAt } from './files'

/** An iPhone is told the size in its own units, and draws several pixels for each. */
const PIXELS = Platform.OS === 'ios' ? PixelRatio.get() : 1

const sizeFor = (view: View, widthOf: (width: number) => number) =>
  new Promise<{ width: number; height: number }>((resolve) =>
    view.measure((_x, _y, width, height) => {
      const wanted = widthOf(width)
      resolve({ width: Math.round(wanted) / PIXELS, height: Math.round((height * wanted) / width) / PIXELS })
    }),
  )

/**
 * A picture of what `Captured` shows, to be shared, posted or saved.
 * `widthOf` says how many pixels wide it is to be, given the width of the view; else it is as sharp as the screen.
 */
export async function capture(view: View, name: string, widthOf?: (width: number) => number) {
  const options = { format: 'png', result: 'tmpfile', ...(widthOf && (await sizeFor(view, widthOf))) } as const
  const place = await captureRef(view, options).catch(failed)
  // An iPhone answers a path, not an address.
  return fileAt(place.replace(/^\//, 'file:///'), name, 'image/png')
}
