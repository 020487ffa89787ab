/** Not every browser can make the phone vibrate. */
export const vibrateError = async () => navigator.vibrate?.([60, 100, 60, 100, 60])
export const tapLightly = async () => navigator.vibrate?.(10)
