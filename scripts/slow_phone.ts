import { type Browser, type BrowserContextOptions, type CDPSession, chromium } from '@playwright/test'

const SLOW_4G = { offline: false, latency: 562.5, downloadThroughput: 188_744, uploadThroughput: 86_400 }
const SLOW_CPU = { rate: 4 }
/** Work that comes this soon after the page shows still keeps a finger waiting. */
const SETTLE = 3000
/** When nothing is awaited for so long, the page is complete. */
const CALM = 1000

const FAST = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: -1 }
/** Pixels that a quick finger moves a list in a millisecond. */
const SPEED = 2

type State = BrowserContextOptions['storageState']
export type Visit = {
  address: string
  /** Whether the browser has the app's files from a visit before. */
  isReturn?: boolean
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

async function withBrowser<T>(work: (browser: Browser) => Promise<T>) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    return await work(browser)
  } finally {
    await browser.close()
  }
}

/** A phone with nothing in its cache but what the app has stored. */
async function take(browser: Browser, storageState?: State) {
  const context = await browser.newContext({ storageState, viewport: { width: 390, height: 844 }, isMobile: true })
  const page = await context.newPage()
  const phone = await context.newCDPSession(page)
  await phone.send('Network.enable')
  await phone.send('Network.emulateNetworkConditions', SLOW_4G)
  await phone.send('Emulation.setCPUThrottlingRate', SLOW_CPU)
  await page.addInitScript('__name = (value) => value') // tsx wraps functions in it, also those sent to the page.
  return { page, phone }
}

/** What a browser remembers of somebody who has used the app before. */
export const remembered = (address: string, uid: string) =>
  withBrowser(async (browser) => {
    const user = { uid, email: `${uid}@mervosa.test`, idToken: `id/${uid}` }
    const localStorage = [{ name: 'sandbox.user', value: JSON.stringify(user) }]
    const storageState = { cookies: [], origins: [{ origin: address, localStorage }] }
    const page = await browser.newPage({ storageState })
    await page.goto(address)
    await page.getByRole('searchbox').waitFor()
    return page.context().storageState()
  })

/** Opens an address in Chromium as a slow phone would, and says what it took. */
export const visit = ({ address, isReturn, page: path, tap, shows, rows }: Visit, storageState?: State) =>
  withBrowser(async (browser): Promise<Figures> => {
    const { page, phone } = await take(browser, storageState)
    if (isReturn) {
      await page.goto(new URL('/', address).href)
      await page.getByRole('searchbox').waitFor()
      await page.waitForTimeout(2 * SETTLE)
    }
    const requests = follow(phone)
    await page.addInitScript(watch, { path, tap, shows })
    await page.goto(address, { waitUntil: 'commit' })
    await page.waitForFunction(() => seen.ready, undefined, { timeout: 60_000 })
    const script = scriptOf(requests)
    await page.waitForTimeout(SETTLE)
    const { ready, tasks } = await page.evaluate(() => seen)
    const heap = await heapOf(phone)
    const figures = { ready: ready / 1000, script, blocked: blockedBy(tasks, ready + SETTLE), heap }
    if (!rows) return figures
    await phone.send('Network.emulateNetworkConditions', FAST)
    const late = await page.evaluate(scroll, { shows, rows, speed: SPEED })
    return { ...figures, late, growth: (await heapOf(phone)) - heap }
  })

export type Opened = { name: string; arg?: unknown }
/** `waited` names the requests for which another one had to end. */
export type PageFigures = { ready: number; script: number; waited: string[] }

/** Opens pages one after the other above the tabs, with all in memory that comes with those, and tells what each took. */
export const tour = (
  address: string,
  storageState: State,
  pages: Opened[],
  tell: (name: string, figures: PageFigures) => void,
) =>
  withBrowser(async (browser) => {
    const { page, phone } = await take(browser, storageState)
    // Nothing greets people here.
    await page.route(/coachmark|aktivitas-harian/, (route) => route.abort())
    await page.goto(address)
    await page.getByRole('searchbox').waitFor()
    await page.waitForTimeout(2 * SETTLE)
    const requests = follow(phone)
    for (const { name, arg } of pages) {
      requests.clear()
      const opened = { name, arg: arg && JSON.parse(JSON.stringify(arg)), calm: CALM }
      const ready = await page.evaluate(openAboveTabs, opened)
      tell(name, { ready: ready / 1000, script: scriptOf(requests), waited: waitedOf(requests) })
    }
  })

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
  // A row stays for some 30 frames or more. To look in each of them would take a tenth of its time.
  const EVERY = 10
  return new Promise<number>((resolve) => {
    const step = (before: number) => (now: number) => {
      frames.push(now - before)
      if (frames.length % EVERY === 0) for (const row of document.querySelectorAll(shows)) seen.add(row.textContent)
      if (seen.size >= rows) return resolve((100 * frames.filter((time) => time > 33).length) / frames.length)
      box?.scrollBy({ top: speed * (now - before), behavior: 'instant' })
      requestAnimationFrame(step(now))
    }
    requestAnimationFrame((now) => requestAnimationFrame(step(now)))
  })
}

/** Runs in the page: opens one above the tabs, and answers after how long nothing in it was awaited any more. */
function openAboveTabs({ name, arg, calm }: Opened & { calm: number }) {
  // biome-ignore lint/suspicious/noExplicitAny: React's own tree has no types
  const tabs = document.querySelector('[role=tablist]') as any
  let part = tabs[Object.keys(tabs).find((key) => key.startsWith('__reactFiber')) as string]
  while (!part.memoizedProps?.linking) part = part.return
  const { current: navigation } = part.memoizedProps.ref
  const isSeen = (element: Element) => {
    const { width, top } = element.getBoundingClientRect()
    return width > 0 && top < innerHeight
  }
  const start = performance.now()
  navigation.dispatch({ type: 'POP_TO_TOP' })
  navigation.dispatch({ type: 'PUSH', payload: { name: 'page', params: { name, arg } } })
  return new Promise<number>((resolve) => {
    let ready = 0
    const look = () => {
      const now = performance.now()
      if (isSeen(tabs) || [...document.querySelectorAll('[role=progressbar][aria-label=Memuat]')].some(isSeen))
        ready = 0
      else ready ||= now
      if ((ready && now - ready > calm) || now - start > 30_000) resolve((ready || now) - start)
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
}

async function heapOf(phone: CDPSession) {
  await phone.send('HeapProfiler.collectGarbage')
  return (await phone.send('Runtime.getHeapUsage')).usedSize / 2 ** 20
}

type Asked = { type: string; address: string; start: number; end: number; bytes: number }

/** Notes every request, with what has arrived of it so far. */
function follow(phone: CDPSession) {
  const requests = new Map<string, Asked>()
  phone.on('Network.requestWillBeSent', ({ requestId, type = '', request, timestamp: start }) => {
    const address = `${request.method} ${new URL(request.url).pathname}`
    requests.set(requestId, { type, address, start, end: Number.POSITIVE_INFINITY, bytes: 0 })
  })
  phone.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    const request = requests.get(requestId)
    if (request) request.bytes += encodedDataLength
  })
  const note = (requestId: string, found: Partial<Asked>) => Object.assign(requests.get(requestId) ?? {}, found)
  // Of the page itself only the end tells the size.
  phone.on('Network.loadingFinished', ({ requestId, timestamp, encodedDataLength }) =>
    note(requestId, { end: timestamp, bytes: encodedDataLength }),
  )
  phone.on('Network.loadingFailed', ({ requestId, timestamp }) => note(requestId, { end: timestamp }))
  return requests
}
type Requests = ReturnType<typeof follow>

/** The page that the browser opens, and the code that it asks for. */
const scriptOf = (requests: Requests) =>
  [...requests.values()].reduce((sum, { type, bytes }) => sum + (/Script|Document/.test(type) ? bytes : 0), 0) / 1024

/** Code and records that were asked for only when others had come. The next page of a list waits for its reader. */
function waitedOf(requests: Requests) {
  const asked = [...requests.values()].filter(({ address }) => /\/_expo\/|\/api\/(?!cloud|files)/.test(address))
  const addresses = asked.map(({ address }) => address)
  return asked
    .filter(({ address }, index) => addresses.indexOf(address) === index)
    .filter(({ type, start }) => asked.some((other) => other.type === type && other.end < start))
    .map(({ address }) => address.replace(/.*\/(\w+)-[\w-]+\.js$/, '$1.js'))
}

/** A task holds up the others from its 50th millisecond on. */
const blockedBy = (tasks: Seen['tasks'], until: number) =>
  tasks.reduce((sum, { startTime, duration }) => sum + (startTime < until ? Math.max(0, duration - 50) : 0), 0)
