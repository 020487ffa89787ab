import { existsSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { createSandbox } from '.'

/** Answers as the back end and the cloud, and serves an exported app whose pages have addresses of their own. */
export async function serveSandbox(port: number, folder: string) {
  // Answers are compressed, as servers do.
  const app = new Hono().use(compress()).route('/', createSandbox().back.app)
  if (existsSync(folder)) {
    app.use(serveStatic({ root: folder, precompressed: true }))
    app.get('*', serveStatic({ path: `${folder}/index.html`, precompressed: true }))
  }
  const server = serve({ fetch: app.fetch, port })
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject))
  return `http://localhost:${(server.address() as AddressInfo).port}`
}
