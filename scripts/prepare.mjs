import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'

export function stop(reason) {
  console.error(reason)
  process.exit(1)
}

const changed = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0)

/** Makes a fresh clone ready. Runs before any package is there, so it has none to use. */
export function prepare() {
  const wanted = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.replace('>=', '')
  const isOlder = wanted.localeCompare(process.versions.node, 'en', { numeric: true }) > 0
  if (isOlder) stop(`This needs Node ${wanted} or newer; you have ${process.versions.node}. See https://nodejs.org`)
  if (changed('node_modules/.package-lock.json') > changed('package-lock.json')) return
  console.log('Installing the packages, about a minute …')
  // What npm warns of concerns those who choose the packages.
  const { status } = spawnSync('npm', ['ci', '--loglevel=error', '--no-audit', '--no-fund'], {
    stdio: ['inherit', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) stop('The packages could not be installed; npm has said why above.')
}
