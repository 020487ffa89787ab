import { expect } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

test('a long menu begins at what is chosen, with all others in reach', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.goto('/tambah-riwayat-tugas-page')
  const kwarda = page.getByRole('combobox', { name: 'Kwarda' })
  const option = page.getByRole('option')
  await kwarda.click()
  const first = await option.first().innerText()
  await page.getByRole('searchbox').fill('Papua')
  await option.first().click()

  await kwarda.click()
  await expect(page.getByRole('option', { selected: true })).toBeInViewport()
  await page.getByRole('option', { selected: true }).hover()
  await page.mouse.wheel(0, -5000)
  await expect(page.getByRole('option', { name: first })).toBeInViewport()
})
