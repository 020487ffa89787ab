/** Somebody is writing, and must not be interrupted. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea, [contenteditable]')

/** Browsers keep the place that is written in above the keyboard, and go back to it when a layer closes. */
export const endTyping = async () => {}
export const listenToCoveredFields = () => () => {}
