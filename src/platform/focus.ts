import { AccessibilityInfo, type HostInstance } from 'react-native'

/** What was tapped last on the page and in each dialog above it, the top one at the end. */
const levels: { tapped?: HostInstance }[] = [{}]

/** A phone's keyboard comes only for what was tapped. */
export const isByKey = () => false

/** What has just been drawn is not yet known to the screen reader. */
const SOON = 300

/** Leads a screen reader there. Nothing else changes: a field does not bring up the keyboard. */
export function leadTo(view?: HostInstance | null) {
  // What has gone by then would end the app.
  if (view) setTimeout(() => view.isConnected && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'), SOON)
}
export const focusOn = leadTo
export const readOn = leadTo

export function rememberTapped(view: HostInstance) {
  Object.assign(levels.at(-1) ?? {}, { tapped: view })
}

/** Once a dialog has closed, the screen reader goes on where it was opened. */
export function enterLayer() {
  const level = {}
  levels.push(level)
  return () => {
    const wasTop = levels.at(-1) === level
    levels.splice(levels.indexOf(level), 1)
    if (wasTop) leadTo(levels.at(-1)?.tapped)
  }
}
