import { beforeEach, vi } from 'vitest'
import { overlay } from '@/utils/overlay'
import { Controllers } from '@/utils/registry'

/** Tests wait for nothing but what the app does. */
vi.mock('@/utils/utility', async (load) => ({
  ...(await load<object>()),
  pause: () => new Promise((done) => setTimeout(done)),
}))

beforeEach(() => {
  Controllers.endSession()
  Object.assign(overlay, { loading: 0, dialogs: [], message: undefined })
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  })
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      unobserve() {}
      disconnect() {}
    },
  )
})
