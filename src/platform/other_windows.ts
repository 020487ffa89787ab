/** A phone shows the app in one window. */
export const listenToOtherWindows = (_onChange: (key: string | null) => void) => {}
export const startAnew = () => {}
