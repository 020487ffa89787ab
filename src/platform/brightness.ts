import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness'
import { useEffect } from 'react'
import { AppState, Platform } from 'react-native'

/** Android knows by itself what its owner has set; an iPhone has to be told again. */
const isTold = Platform.OS === 'ios'

async function brighten() {
  const before = isTold ? await getBrightnessAsync() : 0
  await setBrightnessAsync(1)
  return before
}
async function giveBack(before: number) {
  await (isTold ? setBrightnessAsync(before) : restoreSystemBrightnessAsync())
  return before
}

/** Makes the screen as bright as it gets while something on it is to be read by a camera. */
export function useBrightScreen() {
  useEffect(() => {
    let last = brighten()
    const listener = AppState.addEventListener('change', (state) => {
      last = last.then(state === 'active' ? brighten : giveBack)
    })
    return () => {
      listener.remove()
      last.then(giveBack)
    }
  }, [])
}
