import { expect } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

test('a member looks around in the explore tab and comes back to where it was', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'dewasa', baseURL)
  await page.goto('/')

  // The slides have no end: before the first stands the last.
  await expect(page.getByRole('img', { name: '1 dari 3' })).toBeVisible()
  await page.mouse.move(195, 150)
  await page.mouse.wheel(-300, 0)
  await expect(page.getByRole('img', { name: '3 dari 3' })).toBeVisible()

  await page
    .getByRole('button', { name: /^Ikuti/ })
    .first()
    .click()
  await expect(page.getByRole('button', { name: 'Batal Ikuti' })).toHaveCount(1)

  await page.getByRole('button', { name: 'Cari di Pengguna' }).click()
  await page.getByRole('menuitem', { name: 'Berita' }).click()
  await page.getByRole('searchbox').fill('bakti')
  await page.getByRole('searchbox').press('Enter')
  await expect(page).toHaveURL(/search-berita-page/)
  await page.goBack()
  await expect(page).toHaveURL(/\/berita-page/)
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Batal Ikuti' })).toHaveCount(1)
})
