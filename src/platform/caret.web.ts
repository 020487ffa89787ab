import type { TextInputProps } from 'react-native'

/** The cursor stays before the same letters when what was typed takes another form; browsers would put it at the end. */
export const keepCaret: TextInputProps['onChange'] = ({ target }) => {
  const input = target as unknown as HTMLInputElement
  const { value, selectionEnd } = input
  if (selectionEnd === null) return
  queueMicrotask(() => {
    if (input.value === value) return
    const place = Math.max(0, input.value.length - (value.length - selectionEnd))
    input.setSelectionRange(place, place)
  })
}
