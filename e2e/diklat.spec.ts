import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string | RegExp, role: 'button' | 'radio' | 'switch' = 'button') =>
  page
    .getByRole(role, { name, exact: typeof name === 'string' })
    .last()
    .click()

async function openSession(page: Page) {
  await page.goto('/e-diklat-page')
  // The first visit begins with a tour.
  await tap(page, 'Lewati')
  await page.getByText(/^Navigasi Darat/).click()
}

test('a participant takes an exam in two sittings, and sees the marks once the trainer shows them', async ({
  browser,
  baseURL,
}) => {
  const sari = await openAs(browser, 'baru', baseURL)
  await openSession(sari)
  await tap(sari, 'Mulai Ujian')
  await tap(sari, 'Mulai')
  await expect(sari.getByText('1 dari 40')).toBeVisible()
  await tap(sari, 'Simpul mati', 'radio')
  await tap(sari, 'Lihat Semua Soal')
  await tap(sari, 'Esai 1, belum dijawab')
  await sari.getByRole('textbox', { name: 'Jawaban' }).fill('Tenang, amankan tempat, panggil bantuan.')

  await sari.reload()
  await expect(sari.getByRole('textbox', { name: 'Jawaban' })).toHaveValue('Tenang, amankan tempat, panggil bantuan.')
  await expect(sari.getByRole('timer')).toContainText('01:29:')
  await tap(sari, 'Lihat Semua Soal')
  await tap(sari, 'Selesai Ujian')
  await tap(sari, 'Selesai')
  await expect(sari.getByText('Ujian selesai')).toBeVisible()

  const guntur = await openAs(browser, 'gudep', baseURL)
  await openSession(guntur)
  await tap(guntur, 'Kelola Ujian')
  await tap(guntur, /^Sari Lestari/)
  await tap(guntur, 'Esai 1')
  await tap(guntur, 'Nilai 0')
  await guntur.getByLabel('Nilai Tugas').fill('90')
  await tap(guntur, 'Simpan')
  await expect(guntur.getByText('Nilai Diperbarui')).toBeVisible()
  await tap(guntur, 'Tutup')
  await tap(guntur, 'Kembali')
  await tap(guntur, 'Tampilkan Hasil', 'switch')
  await tap(guntur, 'Tampilkan')
  await expect(guntur.getByText('Hasil di Tampilkan')).toBeVisible()

  await sari.goto('/e-diklat-page')
  await sari.getByText(/^Navigasi Darat/).click()
  await tap(sari, 'Hasil Ujian')
  await expect(sari.getByRole('button', { name: 'Soal 1, benar' })).toBeVisible()
  await tap(sari, 'Esai 1')
  await expect(sari.getByText('Tenang, amankan tempat, panggil bantuan.')).toBeVisible()
})
