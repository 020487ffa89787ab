import { File } from 'expo-file-system'
import { fileAt, type PickedFile } from './files'
import { store } from './store'

/** Where a phone writes down what is open before it may end the app. A browser asks before it closes a page. */
export const lastStore: typeof store | undefined = store

/** A picked file as a form sends it, unless the phone has cleared it away since. */
export const fileAgain = ({ uri, name, type }: PickedFile) =>
  new File(uri).exists ? fileAt(uri, name, type) : undefined
