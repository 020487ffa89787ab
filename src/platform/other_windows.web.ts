/** Tells which stored value another window of this browser has changed, or null for all of them. */
export const listenToOtherWindows = (onChange: (key: string | null) => void) =>
  addEventListener('storage', ({ key }) => onChange(key))
export const startAnew = () => location.reload()
