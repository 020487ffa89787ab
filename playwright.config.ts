import { defineConfig } from '@playwright/test'

const port = Number(process.env.E2E_PORT ?? 8791)

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // Only what hangs is to end by it: a busy machine is no fault of the app.
  timeout: 240_000,
  expect: { timeout: 60_000 },
  retries: process.env.CI ? 2 : 0,
  reporter: 'line',
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    locale: 'id-ID',
    timezoneId: 'Asia/Jakarta',
    launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' },
  },
  webServer: {
    command: 'tsx sandbox/server.ts',
    env: { PORT: `${port}` },
    url: `http://localhost:${port}`,
    stdout: 'ignore',
  },
})
