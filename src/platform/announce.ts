import { AccessibilityInfo } from 'react-native'

let waiting: string[] = []

/** Has a screen reader say what has changed. A browser does that by itself for what `isAlert`. */
export function announce(text: string, _isAlert = false) {
  // What comes together would cut each other off.
  if (!waiting.length)
    setTimeout(() => {
      AccessibilityInfo.announceForAccessibilityWithOptions(waiting.join('. '), { queue: true })
      waiting = []
    })
  waiting.push(text)
}
