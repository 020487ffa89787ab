import { type BrowserContextOptions, type CDPSession, chromium } from '@playwright/test'

const SLOW_4G = { offline: false, latency: 562.5, downloadThroughput: 188_744, uploadThroughput: 86_400 }
const SLOW_CPU = { rate: 4 }
/** Work that comes this soon after the page shows still keeps a finger waiting. */
const SETTLE = 3000

export type Visit = { address: string; page: string; shows: string }
export type Figures = { ready: number; script: number; blocked: number; heap: number }
type Seen = { ready: number; tasks: { startTime: number; duration: number }[] }
declare const seen: Seen

/** Opens an address in Chromium as a slow phone would, with nothing in its cache, and says what it took. */
export async function visit({ address, page: path, shows }: Visit, options: BrowserContextOptions): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const context = await browser.newContext({ ...options, viewport: { width: 390, height: 844 }, isMobile: true })
    const page = await context.newPage()
    const phone = await context.newCDPSession(page)
    await phone.send('Network.enable')
    await phone.send('Network.emulateNetworkConditions', SLOW_4G)
    await phone.send('Emulation.setCPUThrottlingRate', SLOW_CPU)
    const scriptBytes = countScripts(phone)
    await page.addInitScript('__name = (value) => value') // tsx wraps functions in it, also those sent to the page.
    await page.addInitScript(watch, { path, shows })
    await page.goto(address, { waitUntil: 'commit' })
    await page.waitForFunction(() => seen.ready, undefined, { timeout: 60_000 })
    const script = scriptBytes() / 1024
    await page.waitForTimeout(SETTLE)
    const { ready, tasks } = await page.evaluate(() => seen)
    await phone.send('HeapProfiler.collectGarbage')
    const { usedSize } = await phone.send('Runtime.getHeapUsage')
    return { ready: ready / 1000, script, blocked: blockedBy(tasks, ready + SETTLE), heap: usedSize / 2 ** 20 }
  } finally {
    await browser.close()
  }
}

/** Runs in the page: notes when the element shows, and which tasks hold up the others. */
function watch({ path, shows }: { path: string; shows: string }) {
  const seen: Seen = { ready: 0, tasks: [] }
  Object.assign(window, { seen })
  const note = (list: PerformanceObserverEntryList) =>
    seen.tasks.push(...list.getEntries().map(({ startTime, duration }) => ({ startTime, duration })))
  new PerformanceObserver(note).observe({ type: 'longtask', buffered: true })
  const look = () => {
    const isOpen = location.pathname === path && !!document.querySelector(shows)?.getBoundingClientRect().width
    if (!isOpen) return requestAnimationFrame(look)
    requestAnimationFrame(() => setTimeout(() => Object.assign(seen, { ready: performance.now() })))
  }
  look()
}

/** Counts what has arrived, also of files that are still on their way. */
function countScripts(phone: CDPSession) {
  const scripts = new Set<string>()
  let bytes = 0
  phone.on('Network.requestWillBeSent', ({ requestId, type }) => type === 'Script' && scripts.add(requestId))
  phone.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength
  })
  return () => bytes
}

/** A task holds up the others from its 50th millisecond on. */
const blockedBy = (tasks: Seen['tasks'], until: number) =>
  tasks.reduce((sum, { startTime, duration }) => sum + (startTime < until ? Math.max(0, duration - 50) : 0), 0)
