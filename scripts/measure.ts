/** Measures the exported app on a slow phone: its start, beside that of the run before, or with `pages` every page. */
import { execSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'
import { pages } from '../e2e/pages'
import { serveSandbox } from '../sandbox/serve'
import { type Figures, type PageFigures, remembered, tour, type Visit, visit } from './slow_phone'

const FOLDER = 'dist-measure'
const BEFORE = '.measure.json'
const RUNS = 5

type Results = Record<string, Figures>
type Target = Omit<Visit, 'address'> & {
  name: string
  signedIn?: string
  /** The address of a page further in, in place of the start. */
  from?: string
  limits: Partial<Figures>
}

const event = { id: 1, nama: 'Perkemahan Akbar', tingkatan: 'Kwarda' }
const assembly = { acara: event, giat: 1999, aktivitas: 19_991, sesi: 1001, noUrut: 101 }

const targets: Target[] = [
  {
    name: 'Signed out: the welcome page',
    page: '/welcome-page',
    shows: '[role=button]',
    limits: { ready: 3, script: 220, blocked: 400 },
  },
  {
    name: 'Signed in: the tabs with search and menu',
    page: '/index-page',
    shows: '[role=searchbox]',
    signedIn: 'budi',
    limits: { ready: 3.2 },
  },
  {
    name: 'Back by a link, to a page that was not open before',
    isReturn: true,
    from: '/faq-page',
    page: '/faq-page',
    shows: '[aria-expanded]',
    signedIn: 'budi',
    limits: { ready: 3.2, script: 10 },
  },
  {
    name: 'Signed in: the feed, and 200 of its posts',
    page: '/index-page',
    tap: '[role=tab][aria-label=Beranda]',
    shows: '[role=article]',
    rows: 200,
    signedIn: 'budi',
    limits: { ready: 3.2, blocked: 400, late: 2, growth: 8 },
  },
  {
    name: 'A unit of 400 members, and 200 of them',
    from: '/data-potensi-page',
    page: '/data-potensi-page',
    shows: '[role=button]:has([dir] + [dir] + [dir])',
    rows: 200,
    signedIn: 'besar',
    limits: { late: 2, growth: 8 },
  },
  {
    name: 'An assembly of 10,000, and 200 of its attendance list',
    from: `/giat-presensi?arg=${encodeURIComponent(JSON.stringify(assembly))}`,
    page: '/giat-presensi',
    shows: '[role=checkbox]',
    rows: 200,
    signedIn: 'nasional',
    limits: { late: 2, growth: 8 },
  },
]
const units = {
  ready: 's until it shows',
  script: 'KB of code',
  blocked: 'ms blocked',
  heap: 'MB of heap',
  late: '% frames > 33 ms',
  growth: 'MB more heap',
}
/** What any page may take on top of the tabs, unless it holds a map, an editor or a player. */
const pageLimits = { ready: 3, script: 40 }

/** As a real server has it: with its scripts compressed. */
async function exportApp() {
  const env = { ...process.env, CI: '1', EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1' }
  execSync(`npx expo export --platform web --output-dir ${FOLDER}`, { env, stdio: 'ignore' })
  const files = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' }).map((file) => join(FOLDER, file))
  const compress = async (file: string) =>
    writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file)))
  await Promise.all(files.filter((file) => /\.(js|html)$/.test(file)).map(compress))
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0

async function measure({ name, signedIn, from = '', ...target }: Target, address: string): Promise<Figures> {
  const state = signedIn && (await remembered(address, signedIn))
  const runs: Figures[] = []
  while (runs.length < RUNS) runs.push(await visit({ address: address + from, ...target }, state || undefined))
  const medians = Object.keys(runs[0] as Figures).map((figure) => [
    figure,
    median(runs.map((run) => run[figure as keyof Figures] ?? 0)),
  ])
  return Object.fromEntries(medians)
}

const short = (value?: number) => (value?.toFixed(value < 10 ? 2 : 0) ?? '–').padStart(5)

function print({ name, limits }: Target, now: Figures, before?: Figures) {
  console.log(`\n${name}`)
  for (const [figure, measured] of Object.entries(now) as [keyof Figures, number][]) {
    const limit = limits[figure]
    const verdict = limit === undefined ? '' : `${measured <= limit ? '✓' : '✗'} at most ${limit}`
    console.log(`  ${short(measured)} ${units[figure].padEnd(17)} before ${short(before?.[figure])}   ${verdict}`)
  }
}

async function measureStart(address: string) {
  const before: Results = existsSync(BEFORE) ? JSON.parse(readFileSync(BEFORE, 'utf8')) : {}
  const now: Results = {}
  for (const target of targets) {
    now[target.name] = await measure(target, address)
    print(target, now[target.name] as Figures, before[target.name])
  }
  writeFileSync(BEFORE, JSON.stringify(now, null, 2))
}

function printPage(name: string, { ready, script, waited }: PageFigures) {
  const isWithin = ready <= pageLimits.ready && script <= pageLimits.script && !waited.length
  console.log(`${isWithin ? '✓' : '✗'} ${short(ready)} s ${short(script)} KB  ${name}  ${waited.join(', ')}`)
}

/** Those whose names hold the text, each as somebody who may open it. */
async function measurePages(address: string, text: string) {
  console.log(`Until the content shows, at most ${pageLimits.ready} s; code on top of that of the tabs,`)
  console.log(`at most ${pageLimits.script} KB; and the requests that waited for another, at best none:\n`)
  const chosen = pages.filter(({ name }) => name.includes(text))
  for (const uid of new Set(chosen.map((page) => page.uid))) {
    const own = chosen.filter((page) => page.uid === uid)
    await tour(address, await remembered(address, uid), own, printPage)
  }
}

async function run([mode, text = '']: string[]) {
  await exportApp()
  const address = await serveSandbox(0, FOLDER)
  if (mode === 'pages') await measurePages(address, text)
  else await measureStart(address)
  process.exit()
}

run(process.argv.slice(2))
