import { expect } from '@playwright/test'
import { choose, openFeed, post, showFeed } from './app'
import { test } from './settled'

test('two people see what the other does with a post', async ({ browser, baseURL, request }) => {
  const text = `Selamat pagi dari Budi ${Date.now()}`
  await request.post('/api/feed/post', {
    headers: { Authorization: 'Bearer sandbox', userID: 'budi' },
    multipart: { description: text },
  })
  const dewi = await openFeed(browser, 'dewasa', baseURL)
  await post(dewi, text).getByRole('button', { name: 'Suka' }).click()
  await choose(post(dewi, text), 'Repost', 'Repost')
  await expect(post(dewi, text).first()).toContainText('@dewasa memposting ulang')

  const budi = await openFeed(browser, 'budi', baseURL)
  await expect(post(budi, text).last()).toContainText('1 Suka')
  await choose(post(budi, text).last(), 'Pilihan lain', 'Hapus')
  await expect(post(budi, '@dewasa memposting ulang').first()).toContainText('Postingan tidak tersedia')

  await showFeed(dewi)
  await expect(post(dewi, '@dewasa memposting ulang').first()).toContainText('Postingan tidak tersedia')
  await expect(dewi.getByText(text)).toHaveCount(0)
})

test('reads on, looks at a picture and comes back to the same place', async ({ browser, baseURL }) => {
  const page = await openFeed(browser, 'budi', baseURL)
  await post(page, 'Suka').first().hover()
  let pages = 0
  page.on('response', (answer) => answer.url().includes('get-feed') && pages++)
  while (pages < 3) await page.mouse.wheel(0, 1000)
  // New posts of other people may push the list down, but not what is being read.
  const place = () =>
    page.evaluate(
      () =>
        Array.from(document.querySelectorAll('article')).find((card) => card.getBoundingClientRect().bottom > 400)
          ?.textContent,
    )
  await expect(async () => {
    const before = await place()
    await page.waitForTimeout(300)
    expect(await place()).toBe(before)
  }).toPass()

  const before = await place()
  await page
    .locator('article:visible')
    .getByRole('button', { name: /^Lihat/ })
    .first()
    .dispatchEvent('click')
  await expect(page).toHaveURL(/image-view-tweet/)
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Beranda' })).toBeVisible()
  expect(await place()).toBe(before)

  await page.getByRole('tab', { name: 'Jelajah' }).click()
  await page.getByRole('tab', { name: 'Beranda' }).click()
  await expect(post(page, 'Suka').first()).toBeVisible()
  expect(await place()).toBe(before)
})
