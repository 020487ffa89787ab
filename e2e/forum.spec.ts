/*
 * Tests polls and forum threads, each with two accounts: budi creates something under a text that
 * carries the time, and dewasa finds it by that text and reacts. What one does is then looked for
 * on the page of the other; in the thread test an open page is reloaded first. Both forms take
 * their picture through pickPhoto.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/**
 * The exact name keeps Kirim apart from longer names that contain it, and last() takes the one
 * that comes latest in the document.
 */
const tap = (page: Page, name: string, role: 'button' | 'combobox' | 'menuitem' = 'button') =>
  page.getByRole(role, { name, exact: true }).last().click()
async function pickPhoto(page: Page) {
  // Listening starts before the tap that opens the chooser and is awaited after it; otherwise the
  // event could pass unheard.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Pilih gambar dari galeri Anda').click()
  await tap(page, 'Galeri')
  const photo = await page.request.get('/api/files/foto/jelajah-7.webp')
  await (await chooser).setFiles({ name: 'foto.webp', mimeType: 'image/webp', buffer: await photo.body() })
  await expect(page.getByRole('button', { name: /^Hapus gambar/ })).toBeVisible()
}

test('one asks, another votes, and both see the shares', async ({ browser, baseURL }) => {
  const question = `Berapa jauh? ${Date.now()}`
  const budi = await openAs(browser, 'budi', baseURL)
  await budi.goto('/polling')
  await tap(budi, 'Buat Polling')
  await pickPhoto(budi)
  await budi.getByLabel('Nama Polling').fill('Jelajah hari Minggu')
  await budi.getByLabel('Deskripsi Polling').fill('Berangkat pagi,\npulang sore')
  await budi.getByLabel('Pertanyaan Polling').fill(question)
  await budi.getByLabel('Pilihan 1', { exact: true }).fill('1,5 km')
  await budi.getByLabel('Pilihan 2', { exact: true }).fill('7 km')
  await tap(budi, 'SIMPAN')
  await budi.getByText(question).click()

  const dewi = await openAs(browser, 'dewasa', baseURL)
  await dewi.goto('/polling')
  await dewi.getByText(question).click()
  await dewi.getByRole('radio', { name: '1,5 km, 0 %' }).click()
  await tap(dewi, 'Vote Polling')
  await expect(dewi.getByText('1 Orang telah mengikuti polling ini')).toBeVisible()
  await expect(dewi.getByRole('button', { name: 'Vote Polling' })).toHaveCount(0)

  // Nobody has chosen 7 km yet, so it stands at 0 %. With this vote each option has 1 of 2, which
  // makes 50 %.
  await budi.getByRole('radio', { name: '7 km, 0 %' }).click()
  await tap(budi, 'Vote Polling')
  await expect(budi.getByText('2 Orang telah mengikuti polling ini')).toBeVisible()
  await expect(budi.getByLabel('1,5 km, 50 %').last()).toBeVisible()
})

test('one begins a thread, another answers, and its author takes it back', async ({ browser, baseURL }) => {
  const title = `Sepatu basah ${Date.now()}`
  const budi = await openAs(browser, 'budi', baseURL)
  await budi.goto('/forum')
  await tap(budi, 'Forum')
  await budi.getByLabel('Judul').fill(title)
  await tap(budi, 'Kategori', 'combobox')
  await tap(budi, '• Penjelajahan')
  await pickPhoto(budi)
  await budi.locator('[contenteditable]').click()
  await tap(budi, 'Daftar')
  await budi.keyboard.type('Koran, atau')
  // Enter begins a new item of the list, so that "nasi?" stands alone and the other page can find
  // it by its exact text.
  await budi.keyboard.press('Enter')
  await budi.keyboard.type('nasi?')
  await tap(budi, 'Simpan')
  await budi.getByText(title).click()

  const dewi = await openAs(browser, 'dewasa', baseURL)
  await dewi.goto('/forum')
  await dewi.getByText(title).click()
  await expect(dewi.getByText('nasi?', { exact: true })).toBeVisible()
  await dewi.getByLabel('Kirim Komentar').fill('Koran, dua kali ganti')
  await tap(dewi, 'Kirim')
  await expect(dewi.getByRole('article').filter({ hasText: 'Koran, dua kali ganti' })).toBeVisible()

  await budi.reload()
  await expect(budi.getByText('Koran, dua kali ganti')).toBeVisible()
  await budi.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await tap(budi, 'Hapus', 'menuitem')
  await tap(budi, 'Ya')
  await dewi.reload()
  // With the thread gone there is nothing left to answer, so the button that sends a comment has
  // to be missing too.
  await expect(dewi.getByRole('button', { name: 'Kirim', exact: true })).toHaveCount(0)
})
