import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import { fileAt } from './files'

/** A picture of what a view shows, to be shared, posted or saved. Android needs `collapsable={false}` on the view. */
export const capture = async (view: View, name: string) =>
  fileAt(await captureRef(view, { format: 'png', result: 'tmpfile' }), name, 'image/png')
