const put = (isOff: boolean) => (button: unknown) => {
  const element = button as HTMLElement | null
  if (isOff) element?.setAttribute('aria-disabled', 'true')
  else element?.removeAttribute('aria-disabled')
}
const off = { disabled: false, ref: put(true) }
const on = { ref: put(false) }

/** A button that a browser knows as `disabled` loses the focus, and with it the place of whoever uses keys. */
export const whenOff = (isOff: boolean) => (isOff ? off : on)
