/** Lists the screens that are still awaited, each with the names of its routes. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'

const ofFeatures = readdirSync('src/modules').map((feature) => `src/modules/${feature}/routes.ts`)
const tables = ['src/utils/routes.ts', ...ofFeatures.filter(existsSync)].map((file) => readFileSync(file, 'utf8'))
const awaited = new Map<string, string[]>()
let count = 0
for (const [, route = '', screen] of tables.join('\n').matchAll(/^ {2}'(\/[^']+)': (?:soon(?:<.*>)?\('(\w+)')?/gm)) {
  count++
  if (screen) awaited.set(screen, [...(awaited.get(screen) ?? []), route])
}
const lines = [...awaited].map(([screen, routes]) => `${screen.padEnd(32)} ${routes.join('  ')}\n`)
const missing = [...awaited.values()].flat().length
console.log(
  `${lines.join('')}\n${awaited.size} screens are awaited; ${count - missing} of ${count} routes open a finished one.`,
)
