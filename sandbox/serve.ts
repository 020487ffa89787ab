import { existsSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { type Context, Hono } from 'hono'
import { compress } from 'hono/compress'
import { createSandbox } from '.'

const keep = (rule: string) => (_: string, c: Context) => c.header('Cache-Control', rule)

/** Answers as the back end and the cloud, and serves an exported app whose pages have addresses of their own. */
export async function serveSandbox(port: number, folder: string) {
  // Answers are compressed, as servers do.
  const app = new Hono().use(compress()).route('/', createSandbox().back.app)
  if (existsSync(folder)) {
    // The names of these tell one release from the next. In place of a missing one, browsers would keep the page.
    const ofRelease = serveStatic({ root: folder, precompressed: true, onFound: keep('max-age=31536000, immutable') })
    for (const path of ['/_expo/*', '/assets/*']) app.use(path, ofRelease, async (c) => c.notFound())
    app.use(serveStatic({ root: folder, precompressed: true }))
    app.get('*', serveStatic({ path: `${folder}/index.html`, precompressed: true, onFound: keep('no-cache') }))
  }
  const server = serve({ fetch: app.fetch, port })
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject))
  return `http://localhost:${(server.address() as AddressInfo).port}`
}
