/*
 * Tests the feed in the browser, finding posts by their text through the helpers of ./app. In the
 * first test two accounts act on the same post in turn, and each step needs the one before it:
 * gudep likes and reposts, then budi deletes, and both pages have to show it. The second follows
 * one reader who scrolls down and notes the card being read; that card must still be in place
 * after a look at a picture and after new posts.
 */
import { expect } from '@playwright/test'
import { choose, openFeed, post, showFeed } from './app'
import { test } from './settled'

test('two people see what the other does with a post', async ({ browser, baseURL, request }) => {
  const text = `Selamat pagi dari Budi ${Date.now()}`
  await request.post('/api/feed/post', {
    headers: { Authorization: 'Bearer sandbox', userID: 'budi' },
    multipart: { description: text },
  })
  const guntur = await openFeed(browser, 'gudep', baseURL)
  await post(guntur, text).getByRole('button', { name: 'Suka' }).click()
  await choose(post(guntur, text), 'Repost', 'Repost')
  // From here the text stands in more than one card. The repost is first(); the post itself is
  // last(), the one that budi deletes below.
  await expect(post(guntur, text).first()).toContainText('@gudep memposting ulang')

  const budi = await openFeed(browser, 'budi', baseURL)
  await expect(post(budi, text).last()).toContainText('1 Suka')
  await choose(post(budi, text).last(), 'Pilihan lain', 'Hapus')
  await budi.getByRole('button', { name: 'Ya' }).click()
  await expect(post(budi, '@gudep memposting ulang').first()).toContainText('Postingan tidak tersedia')

  await showFeed(guntur)
  await expect(post(guntur, '@gudep memposting ulang').first()).toContainText('Postingan tidak tersedia')
  await expect(guntur.getByText(text)).toHaveCount(0)
})

test('reads on, looks at a picture, comes back to the same place and goes on to what is new', async ({
  browser,
  baseURL,
}) => {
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
  // The list is at rest once two readings 300 ms apart agree; until then toPass starts over.
  await expect(async () => {
    const before = await place()
    await page.waitForTimeout(300)
    expect(await place()).toBe(before)
  }).toPass()

  const before = await place()
  // An ordinary click would scroll the button into view and so move the place under test; a
  // dispatched event does not.
  await page
    .locator('article:visible')
    .getByRole('button', { name: /^Lihat/ })
    .first()
    .dispatchEvent('click')
  await expect(page).toHaveURL(/image-view-tweet/)
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Beranda' })).toBeVisible()
  await expect.poll(place).toBe(before)

  // A whole page of new posts: nothing tells how many others there are between them and the old ones.
  const newest = 'Kabar terbaru'
  // Only page 1 is replaced. Index 0 alone carries the newest text, so that a single card answers
  // to it later.
  await page.route(/get-feed\?page=1&/, async (route) => {
    const response = await route.fetch()
    const { data, ...rest } = await response.json()
    const news = data.map((_: object, index: number) => ({
      key: `baru${index}`,
      description: index ? 'Kabar' : newest,
    }))
    await route.fulfill({ response, json: { ...rest, data: news } })
  })
  await page.getByRole('tab', { name: 'Jelajah' }).click()
  await page.getByRole('tab', { name: 'Beranda' }).click()
  await expect(post(page, 'Suka').first()).toBeVisible()
  await page.getByRole('button', { name: 'Postingan baru' }).waitFor()
  await expect.poll(place).toBe(before)

  await page.getByRole('button', { name: 'Postingan baru' }).click()
  await expect(post(page, newest)).toBeInViewport()
  await post(page, newest).hover()
  await page.mouse.wheel(0, 3000)
  await expect(post(page, newest)).not.toBeInViewport()
  // A tap on the tab that is already open takes the list back to its top.
  await page.getByRole('tab', { name: 'Beranda' }).click()
  await expect(post(page, newest)).toBeInViewport()
})
