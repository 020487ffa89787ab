import { type BrowserContextOptions, type CDPSession, chromium } from '@playwright/test'

const SLOW_4G = { offline: false, latency: 562.5, downloadThroughput: 188_744, uploadThroughput: 86_400 }
const SLOW_CPU = { rate: 4 }
/** Work that comes this soon after the page shows still keeps a finger waiting. */
const SETTLE = 3000

const FAST = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: -1 }
/** Pixels that a quick finger moves a list in a millisecond. */
const SPEED = 2

export type Visit = {
  address: string
  page: string
  /** Tapped as soon as it is there, to get to what `shows`. */
  tap?: string
  shows: string
  /** Scrolls until so many of them were on the screen. */
  rows?: number
}
export type Figures = { ready: number; script: number; blocked: number; heap: number; late?: number; growth?: number }
type Seen = { ready: number; tasks: { startTime: number; duration: number }[] }
declare const seen: Seen

/** Opens an address in Chromium as a slow phone would, with nothing in its cache, and says what it took. */
export async function visit(
  { address, page: path, tap, shows, rows }: Visit,
  options: BrowserContextOptions,
): Promise<Figures> {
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
    await page.addInitScript(watch, { path, tap, shows })
    await page.goto(address, { waitUntil: 'commit' })
    await page.waitForFunction(() => seen.ready, undefined, { timeout: 60_000 })
    const script = scriptBytes() / 1024
    await page.waitForTimeout(SETTLE)
    const { ready, tasks } = await page.evaluate(() => seen)
    const heap = await heapOf(phone)
    const figures = { ready: ready / 1000, script, blocked: blockedBy(tasks, ready + SETTLE), heap }
    if (!rows) return figures
    await phone.send('Network.emulateNetworkConditions', FAST)
    const late = await page.evaluate(scroll, { shows, rows, speed: SPEED })
    return { ...figures, late, growth: (await heapOf(phone)) - heap }
  } finally {
    await browser.close()
  }
}

/** Runs in the page: notes when the element shows, and which tasks hold up the others. */
function watch({ path, tap, shows }: Pick<Visit, 'tap' | 'shows'> & { path: string }) {
  const seen: Seen = { ready: 0, tasks: [] }
  Object.assign(window, { seen })
  const note = (list: PerformanceObserverEntryList) =>
    seen.tasks.push(...list.getEntries().map(({ startTime, duration }) => ({ startTime, duration })))
  new PerformanceObserver(note).observe({ type: 'longtask', buffered: true })
  const look = () => {
    const awaited = tap && document.querySelector<HTMLElement>(tap)
    if (awaited) {
      tap = undefined
      awaited.click()
    }
    const isOpen = location.pathname === path && !!document.querySelector(shows)?.getBoundingClientRect().width
    if (!isOpen) return requestAnimationFrame(look)
    requestAnimationFrame(() => setTimeout(() => Object.assign(seen, { ready: performance.now() })))
  }
  look()
}

/** Runs in the page: scrolls at a steady speed and answers how many frames in a hundred came late. */
function scroll({ shows, rows, speed }: { shows: string; rows: number; speed: number }) {
  let box = document.querySelector(shows)
  while (box && !/auto|scroll/.test(getComputedStyle(box).overflowY)) box = box.parentElement
  const seen = new Set<string | null>()
  const frames: number[] = []
  return new Promise<number>((resolve) => {
    const step = (before: number) => (now: number) => {
      frames.push(now - before)
      for (const row of document.querySelectorAll(shows)) seen.add(row.textContent)
      if (seen.size >= rows) return resolve((100 * frames.filter((time) => time > 33).length) / frames.length)
      box?.scrollBy({ top: speed * (now - before), behavior: 'instant' })
      requestAnimationFrame(step(now))
    }
    requestAnimationFrame((now) => requestAnimationFrame(step(now)))
  })
}

async function heapOf(phone: CDPSession) {
  await phone.send('HeapProfiler.collectGarbage')
  return (await phone.send('Runtime.getHeapUsage')).usedSize / 2 ** 20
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
