/** Lists the screens that are still awaited, each with the names of its routes. */
import { readRoutes } from './route_table'

const routes = readRoutes()
const awaited = new Map<string, string[]>()
for (const { name, awaited: screen } of routes) {
  if (screen) awaited.set(screen, [...(awaited.get(screen) ?? []), name])
}
const lines = [...awaited].map(([screen, names]) => `${screen.padEnd(32)} ${names.join('  ')}\n`)
const missing = [...awaited.values()].flat().length
console.log(
  `${lines.join('')}\n${awaited.size} screens are awaited; ${routes.length - missing} of ${routes.length} routes open a finished one.`,
)
