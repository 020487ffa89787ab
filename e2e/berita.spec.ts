import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const editor = (page: Page) => page.getByRole('textbox', { name: 'Konten Berita' })
async function pick(page: Page, button: string | RegExp) {
  const chooser = page.waitForEvent('filechooser')
  await page
    .getByText(button)
    .or(page.getByRole('button', { name: button, exact: true }))
    .last()
    .click()
  await tap(page, 'Galeri')
  const photo = await page.request.get('/api/files/foto/tali-7.webp')
  await (await chooser).setFiles({ name: 'jembatan.webp', mimeType: 'image/webp', buffer: await photo.body() })
}
async function confirm(page: Page, answer: string) {
  await tap(page, 'Konfirmasi')
  await expect(page.getByText(answer)).toBeVisible()
  await tap(page, 'Tutup')
}

test('an article goes from the draft of a member to a reader who comments on it', async ({ browser, baseURL }) => {
  const title = `Jembatan bambu ${Date.now()}`
  const budi = await openAs(browser, 'budi', baseURL)
  await budi.goto('/manage-berita-page')
  await tap(budi, 'Buat Berita')
  await pick(budi, 'Pilih gambar dari galeri Anda')
  await budi.getByLabel('Judul Berita').fill(title)
  await editor(budi).click()
  await tap(budi, 'Tebal')
  await budi.keyboard.type('Kuat, dan')
  await tap(budi, 'Tebal')
  await budi.keyboard.type(' 10 m')
  await tap(budi, 'Superskrip')
  await budi.keyboard.type('2')
  await pick(budi, 'Gambar')
  await expect(editor(budi).getByRole('img')).toBeVisible()
  await tap(budi, 'Draf')
  await confirm(budi, 'Berhasil menyimpan berita')

  await budi.getByText(title).click()
  await tap(budi, 'Pilihan lain')
  await budi.getByRole('menuitem', { name: 'Ubah' }).click()
  await editor(budi).getByText('Kuat, dan').click()
  await budi.keyboard.press('Home')
  await budi.keyboard.type('Sangat ')
  await tap(budi, 'Simpan')
  await confirm(budi, 'Berhasil menyimpan berita')
  await expect(budi.getByText('Dalam Proses').last()).toBeVisible()

  const guntur = await openAs(browser, 'gudep', baseURL)
  await guntur.goto('/notification-page')
  await guntur.getByText('Permintaan persetujuan penerbitan berita').first().click()
  await expect(guntur.getByRole('heading', { name: title })).toBeVisible()
  await tap(guntur, 'Setujui')
  await confirm(guntur, 'Berita berhasil disetujui')

  const nadia = await openAs(browser, 'nasional', baseURL)
  await nadia.goto('/manage-berita-page')
  await nadia.getByRole('tab', { name: 'Rekap Berita' }).click()
  await nadia.getByText(title).click()
  await nadia.getByRole('switch', { name: 'Mervosa Dolvek' }).click()
  await confirm(nadia, 'Berita berhasil diterbitkan')

  const dewi = await openAs(browser, 'dewasa', baseURL)
  await dewi.goto('/berita-page')
  await tap(dewi, 'Lewati')
  await dewi.getByText(title).last().click()
  await expect(dewi.getByText('Kuat, dan')).toHaveCSS('font-weight', '700')
  await expect(dewi.getByText('Sangat Kuat, dan 10 m²')).toBeVisible()
  await expect(dewi.locator('img[src^="data:image"]')).toBeVisible()
  await dewi.getByLabel('Kirim Komentar').fill('Boleh saya menyeberang?')
  await tap(dewi, 'Kirim')
  await expect(dewi.getByRole('article').filter({ hasText: 'Boleh saya menyeberang?' })).toBeVisible()
})
