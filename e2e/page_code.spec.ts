import { expect } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const code = /\/info_page-.+\.js/
const failure = 'Halaman tidak dapat dimuat, periksa koneksi internet lalu coba lagi'

test('says when the code of a page does not come, and tries again', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.route(code, (route) => route.abort())
  await page.goto('/info-page')
  await expect(page.getByText(failure)).toBeVisible()
  await page.unroute(code)
  await page.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(page.getByRole('heading', { name: 'Tentang' })).toBeVisible()
})

test('opens a page anew whose code a new version has replaced, but only once', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  const opened: string[] = []
  page.on('domcontentloaded', () => opened.push(page.url()))
  // A file that is gone is answered like any other address: with the start page, which names the newer files.
  await page.route(code, (route) => route.fulfill({ contentType: 'text/html', body: '<!DOCTYPE html>' }))
  await page.route(`${baseURL}/`, (route) => route.fulfill({ body: '<script src="main_prod-newer.js"></script>' }))
  await page.goto('/info-page')
  await expect.poll(() => opened.length).toBe(2)
  await expect(page.getByText(failure)).toBeVisible()
  expect(opened).toHaveLength(2)
  await page.unroute(code)
  await page.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(page.getByRole('heading', { name: 'Tentang' })).toBeVisible()
})
