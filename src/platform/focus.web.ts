export { focusOn, isByKey, readOn } from './kept_focus'

/** A browser knows by itself what was tapped, and reads what has the focus. */
export const rememberTapped = () => {}
export const leadTo = undefined
