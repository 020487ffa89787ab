import { Blob, File } from 'node:buffer'
import { afterAll, beforeEach, vi } from 'vitest'

/** Tests wait for nothing but what the app does. */
vi.mock('@/utils/utility', async (load) => ({
  ...(await load<object>()),
  pause: () => new Promise((done) => setTimeout(done)),
}))

/** What greets people after the start would stand above whatever a test is about. */
vi.mock('@/controllers/tutorial/welcome', () => ({ welcome() {} }))
/** So would a tour, as soon as the page is there. */
vi.mock('@/controllers/tutorial/tutorial_controller', () => ({ TutorialController: { startCoachMark() {} } }))

/** Browsers that read codes by themselves load no reader, which Node could not run. */
Object.assign(globalThis, { BarcodeDetector: class {} })

/** Those of jsdom cannot be sent: `fetch` and the sandbox know the files and forms of Node alone. */
const { constructor: FormData } = await new Response(new URLSearchParams()).formData()
class FileReader {
  result = ''
  onload = () => {}

  async readAsDataURL(file: Blob) {
    this.result = `data:${file.type};base64,${Buffer.from(await file.arrayBuffer()).toString('base64')}`
    this.onload()
  }
}
Object.assign(globalThis, { Blob, File, FormData, FileReader })

/** Lists draw what fits the screen; nothing has a size here, so all their rows do. */
if (typeof HTMLElement !== 'undefined')
  Object.defineProperty(HTMLElement.prototype, 'clientHeight', { configurable: true, value: 844 })

beforeEach(async () => {
  // Loaded here, so that a test may stand in for what it rests on.
  const { Controllers } = await import('@/state/registry')
  Controllers.endSession()
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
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

/** What React has still to do after the last test needs the window, which is gone soon. */
afterAll(() => new Promise((done) => setTimeout(done, 50)))
