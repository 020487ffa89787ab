/** Measures the exported app on a slow phone and prints the medians beside those of the run before. */
import { execSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'
import { serveSandbox } from '../sandbox/serve'
import { type Figures, type Visit, visit } from './slow_phone'

const FOLDER = 'dist-measure'
const BEFORE = '.measure.json'
const RUNS = 5

type Results = Record<string, Figures>
type Target = Omit<Visit, 'address'> & { name: string; signedIn?: string; limits: Partial<Figures> }

const targets: Target[] = [
  {
    name: 'Signed out: the welcome page',
    page: '/welcome-page',
    shows: '[role=button]',
    limits: { ready: 4, script: 220, blocked: 450 },
  },
  {
    name: 'Signed in: the tabs with search and menu',
    page: '/index-page',
    shows: '[role=searchbox]',
    signedIn: 'budi',
    limits: { ready: 5 },
  },
  {
    name: 'Signed in: the feed, and 200 of its posts',
    page: '/index-page',
    tap: '[role=tab][aria-label=Beranda]',
    shows: '[role=article]',
    rows: 200,
    signedIn: 'budi',
    limits: { ready: 6, late: 2, growth: 8 },
  },
]
const units = {
  ready: 's until it shows',
  script: 'KB of JavaScript',
  blocked: 'ms blocked',
  heap: 'MB of heap',
  late: '% frames > 33 ms',
  growth: 'MB more heap',
}

/** As a real server has it: with its scripts compressed. */
async function exportApp() {
  const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' }
  execSync(`npx expo export --platform web --output-dir ${FOLDER}`, { env, stdio: 'ignore' })
  const files = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' }).map((file) => join(FOLDER, file))
  const compress = async (file: string) =>
    writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file)))
  await Promise.all(files.filter((file) => /\.(js|html)$/.test(file)).map(compress))
}

/** What the browser remembers of somebody who signed in before. */
function remembered(origin: string, uid: string) {
  const user = { uid, email: `${uid}@mervosa.test`, emailVerified: true, idToken: `id/${uid}` }
  const localStorage = [
    { name: 'sandbox.user', value: JSON.stringify(user) },
    { name: 'MervosaBox.UserId', value: uid },
  ]
  return { cookies: [], origins: [{ origin, localStorage }] }
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0

async function measure({ name, signedIn, ...target }: Target, address: string): Promise<Figures> {
  const storageState = signedIn ? remembered(address, signedIn) : undefined
  const runs: Figures[] = []
  while (runs.length < RUNS) runs.push(await visit({ address, ...target }, { storageState }))
  const medians = Object.keys(runs[0] as Figures).map((figure) => [
    figure,
    median(runs.map((run) => run[figure as keyof Figures] ?? 0)),
  ])
  return Object.fromEntries(medians)
}

function print({ name, limits }: Target, now: Figures, before?: Figures) {
  console.log(`\n${name}`)
  for (const [figure, measured] of Object.entries(now) as [keyof Figures, number][]) {
    const unit = units[figure]
    const [value, earlier] = [measured, before?.[figure]].map((value) => value?.toFixed(value < 10 ? 2 : 0) ?? '–')
    const limit = limits[figure]
    const verdict = limit === undefined ? '' : `${measured <= limit ? '✓' : '✗'} at most ${limit}`
    console.log(`  ${value?.padStart(5)} ${unit.padEnd(17)} before ${earlier?.padStart(5)}   ${verdict}`)
  }
}

async function run() {
  await exportApp()
  const address = await serveSandbox(0, FOLDER)
  const before: Results = existsSync(BEFORE) ? JSON.parse(readFileSync(BEFORE, 'utf8')) : {}
  const now: Results = {}
  for (const target of targets) {
    now[target.name] = await measure(target, address)
    print(target, now[target.name] as Figures, before[target.name])
  }
  writeFileSync(BEFORE, JSON.stringify(now, null, 2))
  process.exit()
}

run()
