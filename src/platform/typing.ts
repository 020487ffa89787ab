import { Keyboard } from 'react-native'

/** Somebody is writing, and must not be interrupted. */
export const isTyping = () => Keyboard.isVisible()
