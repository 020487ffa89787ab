import { type Browser, test as base } from '@playwright/test'

/** For people whom nothing greets after the start: no announcements, no activities and so no tour. */
export const test = base.extend<object, { browser: Browser }>({
  browser: [
    async ({ browser }, use) => {
      const open = browser.newContext.bind(browser)
      browser.newContext = async (options) => {
        const context = await open(options)
        await context.route(/coachmark|aktivitas-harian/, (route) => route.abort())
        return context
      }
      await use(browser)
    },
    { scope: 'worker' },
  ],
})
