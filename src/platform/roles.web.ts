/** React Native's types do not know it. */
export const LISTBOX = 'listbox' as 'list'
