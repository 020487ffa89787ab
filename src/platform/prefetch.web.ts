import { FONT } from './font'
import { loadAhead } from './page_code.web'

/** Fetches what the next page needs while the first one is up. */
export const prefetch = {
  font() {
    for (const weight of [400, 600, 700]) document.fonts?.load(`${weight} 1em ${FONT}`)
  },
  picture(address: string) {
    new Image().src = address
  },
  /** Leaves the network to the first screen until that stands. Safari never is idle, and loads it when it is needed. */
  whenIdle(load: () => void) {
    globalThis.requestIdleCallback?.(() => setTimeout(loadAhead, 2000, load))
  },
}
