import type { Browser, Locator, Page } from '@playwright/test'

/** The app of somebody who is signed in already. */
export async function openAs(browser: Browser, uid: string, baseURL = '') {
  const user = JSON.stringify({ uid, email: `${uid}@mervosa.test`, emailVerified: true, idToken: `id/${uid}` })
  const origins = [{ origin: baseURL, localStorage: [{ name: 'sandbox.user', value: user }] }]
  const page = await (await browser.newContext({ baseURL, storageState: { cookies: [], origins } })).newPage()
  return page
}
export async function openFeed(browser: Browser, uid: string, baseURL?: string) {
  const page = await openAs(browser, uid, baseURL)
  await showFeed(page)
  return page
}
export async function showFeed(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Beranda' }).click()
}
export const post = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })
export async function choose(card: Locator, menu: string, entry: string) {
  await card.getByRole('button', { name: menu, exact: true }).click()
  await card.page().getByRole('menuitem', { name: entry, exact: true }).click()
}

/** What the camera sees from now on. */
export const show = (page: Page, picture: string) =>
  page.evaluate((picture) => {
    navigator.mediaDevices.getUserMedia = async () => {
      const card = new Image()
      card.src = picture
      await card.decode()
      const canvas = Object.assign(document.createElement('canvas'), { width: card.width, height: card.height })
      setInterval(() => canvas.getContext('2d')?.drawImage(card, 0, 0), 100)
      return canvas.captureStream()
    }
  }, picture)
