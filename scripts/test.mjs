/** Every check of the project, one after the other: what runs, how long it took, and the first that fails ends it. */
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

const run = (command) => spawnSync(command, { shell: true, stdio: 'inherit', env }).status === 0
const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }

const findChromium = () => {
  const names = ['chromium', 'chromium-browser', 'google-chrome']
  const known = [process.env.CHROMIUM, ...names.map((name) => `/usr/bin/${name}`)]
  return known.find((path) => path && existsSync(path))
}

const checks = [
  ['packages', 'npm ci'],
  ['types', 'npm run typecheck'],
  ['style', 'npm run lint'],
  ['features', 'npm run unit'],
  ['web app', 'npx expo export --platform web --output-dir dist'],
  ['Android bundle', 'npx expo export --platform android --output-dir dist-android'],
  ['iOS bundle', 'npx expo export --platform ios --output-dir dist-ios'],
  ['journeys', 'npm run e2e'],
]

if (!findChromium() && process.getuid?.() === 0) run('apt-get update && apt-get install -y chromium')
env.CHROMIUM = findChromium()

for (const [name, command] of checks) {
  const start = Date.now()
  console.log(`\n▸ ${name}: ${command}`)
  const isGood = run(command)
  console.log(`${isGood ? '✓' : '✗'} ${name}, ${Math.round((Date.now() - start) / 1000)} s`)
  if (!isGood) process.exit(1)
}
