/** Every check of the project, one after the other: what runs, how long it took, and the first that fails ends it. */
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { prepare, stop } from './prepare.mjs'

// What .env names is the real back end.
const env = { ...process.env, CI: '1', EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }
const run = (command) => spawnSync(command, { shell: true, stdio: 'inherit', env }).status === 0

function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome'].map((name) => `/usr/bin/${name}`)
  const onMac = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'
  return [env.CHROMIUM, ...names, onMac].find((path) => path && existsSync(path))
}

const checks = {
  types: 'npm run typecheck',
  style: 'npm run lint',
  features: 'npm run unit',
  'native projects': 'node scripts/native.mjs',
  // As text, so that the phones' code runs in the journeys, too.
  'web, Android and iOS': 'npx expo export --no-bytecode',
  journeys: 'npm run e2e',
}

prepare()
if (!findChromium() && process.getuid?.() === 0) run('apt-get update && apt-get install -y chromium')
env.CHROMIUM = findChromium()
if (!env.CHROMIUM) stop('The journeys need Chromium or Chrome; set CHROMIUM to the path of yours.')

const seconds = (start) => `${Math.round((Date.now() - start) / 1000)} s`
const begin = Date.now()
for (const [name, command] of Object.entries(checks)) {
  const start = Date.now()
  console.log(`\n▸ ${name}: ${command}`)
  if (!run(command)) stop(`✗ ${name}, ${seconds(start)}`)
  console.log(`✓ ${name}, ${seconds(start)}`)
}
console.log(`\n✓ all of it, ${seconds(begin)}`)
