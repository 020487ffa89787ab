import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'

/** `key` is the permission that the page takes. */
type Listed = { name: string; key?: string }

/** The routes as the features name them, for what runs outside the app. */
export function readRoutes(): Listed[] {
  const ofFeatures = readdirSync('src/modules', { recursive: true, encoding: 'utf8' })
    .filter((file) => basename(file) === 'routes.ts')
    .map((file) => join('src/modules', file))
  const tables = ['src/routes.ts', ...ofFeatures].map((file) => readFileSync(file, 'utf8'))
  return tables
    .join('\n')
    .split(/^ {2}(?='\/)/m)
    .slice(1)
    .map((entry) => ({
      name: /'(.+?)'/.exec(entry)?.[1] as string,
      key: /\b(?:key|ownerOr): '(.+?)'/.exec(entry)?.[1],
    }))
}
