/** Somebody is writing, and must not be interrupted. */
export const isTyping = () => !!document.activeElement?.matches('input, textarea, [contenteditable]')
