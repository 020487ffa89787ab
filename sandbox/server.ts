import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { createSandbox } from '.'

const { app } = createSandbox().back

// An exported app, when there is one: its pages have addresses of their own.
app.use(serveStatic({ root: process.env.APP_FOLDER ?? 'dist' }))
app.get('*', serveStatic({ path: `${process.env.APP_FOLDER ?? 'dist'}/index.html` }))

serve({ fetch: app.fetch, port: Number(process.env.PORT ?? 8787) }, ({ port }) =>
  console.log(`http://localhost:${port}`),
)
