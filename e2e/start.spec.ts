import { expect } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

test('signs in, opens a page by its address and goes back with the browser', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Mulai' }).click()
  await page.getByLabel('Email').fill('budi@mervosa.test')
  await page.getByLabel('Password').fill('pramuka1')
  await page.getByRole('button', { name: 'Masuk' }).click()
  await expect(page.getByRole('tab', { name: 'Jelajah' })).toBeVisible()

  await page.goto('/info-page')
  await expect(page.getByRole('button', { name: 'Kembali' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Jelajah' })).toBeVisible()
})

test("keeps to the browser's history over a reload, and out of a session that has ended", async ({
  browser,
  baseURL,
}) => {
  const page = await openAs(browser, 'dewasa', baseURL)
  const tap = (name: string) => page.getByRole('button', { name }).last().click()
  await page.goto('/keamanan-page')
  await tap('Ubah Kata Sandi')
  await expect(page.getByLabel('Kata Sandi Lama')).toBeVisible()
  await page.reload()
  await expect(page.getByLabel('Kata Sandi Lama')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Keamanan' })).toBeVisible()

  await tap('Kembali')
  await page.getByRole('tab', { name: 'Profil' }).click()
  await tap('Pilihan lain')
  await page.getByText('Keluar').click()
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()
  await page.goForward()
  await expect(page.getByText('Masuk ke Mervosa Dolvek')).toBeVisible()
  await tap('Kembali')
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()
})
