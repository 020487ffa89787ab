/*
 * Tests that an answer to a post reaches its author. The post is sent straight to the server as
 * siap, whose page then watches the bell while dewasa comments. The author follows the notice from
 * the bell, goes back, and gets to the same address a second time through a push sent to the
 * sandbox.
 */
import { expect } from '@playwright/test'
import { openAs, post } from './app'
import { test } from './settled'

test('somebody answers a post, and its author gets there from the bell and from a push', async ({
  browser,
  baseURL,
  request,
}) => {
  const [text, answer] = [`Siapa ikut susur sungai? ${Date.now()}`, `Saya ikut ${Date.now()}`]
  const own = { Authorization: 'Bearer sandbox', userID: 'siap' }
  await request.post('/api/feed/post', { headers: own, multipart: { description: text } })
  const satrio = await openAs(browser, 'siap', baseURL)
  await satrio.goto('/')
  const bell = satrio.getByRole('button', { name: /^Notifikasi/ })
  // The count is taken from the accessible name of the bell; a name without digits counts as 0.
  const unread = async () => Number(/\d+/.exec((await bell.getAttribute('aria-label')) ?? '') ?? 0)
  // The first number must have arrived before it is noted, since both later checks compare with
  // it.
  await expect.poll(unread).toBeGreaterThan(0)
  const before = await unread()

  const dewi = await openAs(browser, 'dewasa', baseURL)
  await dewi.goto('/')
  await dewi.getByRole('tab', { name: 'Beranda' }).click()
  await post(dewi, text).getByRole('button', { name: 'Komentar' }).click()
  await dewi.getByLabel('Kirim Komentar').fill(answer)
  await dewi.getByRole('button', { name: 'Kirim', exact: true }).click()

  await expect.poll(unread).toBe(before + 1)
  await bell.click()
  await satrio.getByRole('button', { name: 'Dewi Anggraini membalas postingan Anda' }).filter({ hasText: text }).click()
  await expect(post(satrio, answer)).toBeInViewport()
  const address = satrio.url()
  await satrio.getByRole('button', { name: 'Kembali' }).last().click()
  await satrio.getByRole('button', { name: 'Kembali' }).last().click()
  await expect.poll(unread).toBe(before)

  // The page keeps its argument as JSON in arg. Sent along with the push, it has to lead to the
  // very same address.
  const key = JSON.parse(new URL(address).searchParams.get('arg') ?? '')
  const form = { topic: 'siap', type: 'NOTIFICATION_COMMENT', key, isOpened: 'true' }
  await request.post('/sandbox/push', { form })
  await expect(post(satrio, answer)).toBeInViewport()
  expect(satrio.url()).toBe(address)
})
