import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
/** The browser's editor has no name. */
const editor = (page: Page) => page.locator('[contenteditable]')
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
  const chooser = budi.waitForEvent('filechooser')
  await budi.getByText('Pilih gambar dari galeri Anda').click()
  await tap(budi, 'Galeri')
  const photo = await budi.request.get('/api/files/foto/tali-7.webp')
  await (await chooser).setFiles({ name: 'jembatan.webp', mimeType: 'image/webp', buffer: await photo.body() })
  await budi.getByLabel('Judul Berita').fill(title)
  await editor(budi).click()
  await tap(budi, 'Tebal')
  await budi.keyboard.type('Kuat, dan')
  await tap(budi, 'Tebal')
  await budi.keyboard.type(' indah')
  await tap(budi, 'Draf')
  await confirm(budi, 'Berhasil menyimpan berita')

  await budi.getByText(title).click()
  await tap(budi, 'Pilihan lain')
  await budi.getByRole('menuitem', { name: 'Ubah' }).click()
  await expect(editor(budi)).toContainText('Kuat, dan indah')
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
  await dewi.getByLabel('Kirim Komentar').fill('Boleh saya menyeberang?')
  await tap(dewi, 'Kirim')
  await expect(dewi.getByRole('article').filter({ hasText: 'Boleh saya menyeberang?' })).toBeVisible()
})
