import { type HostInstance, Keyboard, Platform, TextInput } from 'react-native'

/** Somebody is writing, and must not be interrupted. */
export const isTyping = () => Keyboard.isVisible()

const LEAVES_IN = 500

/** Puts the keyboard away, and ends when the page has its whole height again. */
export async function endTyping() {
  if (!isTyping() || !TextInput.State.currentlyFocusedInput()) return
  await new Promise<void>((done) => {
    const listener = Keyboard.addListener('keyboardDidHide', () => {
      listener.remove()
      done()
    })
    setTimeout(done, LEAVES_IN)
    Keyboard.dismiss()
  })
}

/** What else stands above the keyboard. */
const FOOTER = 120

/** Tells whether the keyboard, or what stands on it, covers a view. */
export function whenCovered(view: HostInstance | null | undefined, then: () => void) {
  const keyboard = Keyboard.metrics()
  if (keyboard) view?.measureInWindow((_, y, __, height) => y + height > keyboard.screenY - FOOTER && then())
}

/** An iPhone leaves the field that somebody writes in where it was, behind the keyboard. */
export function listenToCoveredFields(onCovered: (field: HostInstance) => void) {
  const listener = Keyboard.addListener('keyboardDidShow', () => {
    if (Platform.OS !== 'ios') return
    const field = TextInput.State.currentlyFocusedInput()
    whenCovered(field, () => field && onCovered(field))
  })
  return () => listener.remove()
}
