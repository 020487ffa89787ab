import { expect } from '@playwright/test'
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
