import { type Browser, expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

async function openChat(browser: Browser, uid: string, partner: string, baseURL?: string) {
  const page = await openAs(browser, uid, baseURL)
  await page.goto('/')
  await page.getByRole('tab', { name: 'Pesan' }).click()
  // News of the partner may stand above the list, and begins otherwise.
  await page.getByRole('button', { name: new RegExp(`^${partner}`) }).click()
  return page
}
const bubble = (page: Page, text: string) => page.getByRole('button', { name: `: ${text}` })
async function say(page: Page, text: string) {
  await page.getByLabel('Ketik di sini...').fill(text)
  await page.getByRole('button', { name: 'Kirim', exact: true }).click()
}

test('two people talk, and one of them loses the connection while writing', async ({ browser, baseURL }) => {
  const at = Date.now()
  const budi = await openChat(browser, 'budi', 'Dewi Anggraini', baseURL)
  const dewi = await openChat(browser, 'dewasa', 'Budi Santoso', baseURL)
  await say(budi, `Kak, jadi latihan? ${at}`)
  await expect(bubble(dewi, `Kak, jadi latihan? ${at}`)).toBeInViewport()

  await dewi.getByLabel('Ketik di sini...').pressSequentially('Jadi, ')
  await dewi.context().setOffline(true)
  await say(dewi, `Jadi, jam tiga ${at}`)
  await expect(dewi.getByText(/Belum terkirim/)).toBeInViewport()
  await say(budi, `Di mana? ${at}`)
  await dewi.getByRole('button', { name: 'Kembali' }).click()
  await dewi.getByRole('button', { name: /^Budi Santoso/ }).click()
  await expect(dewi.getByText(/Belum terkirim/)).toBeInViewport()

  await dewi.context().setOffline(false)
  await dewi.getByRole('button', { name: 'Kirim lagi' }).click()
  await expect(bubble(budi, `Jadi, jam tiga ${at}`)).toBeInViewport()
  await expect(bubble(dewi, `Di mana? ${at}`)).toBeInViewport()
  for (const page of [budi, dewi]) await expect(bubble(page, `Jadi, jam tiga ${at}`)).toHaveCount(1)
  await expect(dewi.getByText(/Belum terkirim/)).toHaveCount(0)
})

test('a long conversation opens at its end, and stays where somebody reads', async ({ browser, baseURL, request }) => {
  const budi = await openChat(browser, 'budi', 'Arif Ramadhan', baseURL)
  const messages = budi.getByRole('button', { name: /\w \w/ })
  await expect(messages.last()).toBeInViewport()
  await budi.mouse.move(195, 400)
  while ((await messages.count()) < 200) await budi.mouse.wheel(0, -1000)

  const place = () =>
    budi.evaluate(() => {
      const shown = Array.from(document.querySelectorAll('button')).find(
        (button) => button.getBoundingClientRect().top > 300,
      )
      return Math.round(shown?.getBoundingClientRect().top ?? 0)
    })
  // Those that have just come still find their places.
  await expect(async () => {
    const seen = await place()
    await budi.waitForTimeout(300)
    expect(await place()).toBe(seen)
  }).toPass()
  const before = await place()
  const text = `Masih membaca? ${Date.now()}`
  const fields = { sender_id: 'kakak', receiverId: 'budi', message: text, created_at: '2999-01-01 10:00:00.000' }
  await request.post('/api/cloud/documents/messages/budi-kakak/messages', { data: { key: text, fields } })
  await expect(bubble(budi, text)).toHaveCount(1)
  await expect.poll(place).toBe(before)
  await budi.getByLabel('Ketik di sini...').fill('Iya')
  await budi.getByRole('button', { name: 'Kirim', exact: true }).click()
  await expect(bubble(budi, text)).toBeInViewport()
})
