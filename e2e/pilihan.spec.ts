/*
 * Checks that what a person is looking for stays in view: the chosen entry of a long menu, a field
 * or a search result after the window shrinks, and the first row after a new search. Each test
 * opens its pages through `openAs`, brings about an awkward position by scrolling or resizing, and
 * then asserts with `toBeInViewport`.
 */
import { expect } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

test('a long menu begins at what is chosen, with all others in reach', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.goto('/tambah-riwayat-tugas-page')
  const kwarda = page.getByRole('combobox', { name: 'Kwarda' })
  const option = page.getByRole('option')
  await kwarda.click()
  // Read before the filter narrows the list, so `first` is the top entry of the full menu and can
  // serve below as its far end.
  const first = await option.first().innerText()
  await page.getByRole('searchbox').fill('Papua')
  await option.first().click()

  await kwarda.click()
  await expect(page.getByRole('option', { selected: true })).toBeInViewport()
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the menu
  // first.
  await page.getByRole('option', { selected: true }).hover()
  await page.mouse.wheel(0, -5000)
  await expect(page.getByRole('option', { name: first })).toBeInViewport()
})

test('a keyboard leaves the field in view that it is for, also at the end of a page', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.goto('/add-polling')
  const field = page.getByLabel('Deskripsi Polling')
  await field.hover()
  await page.mouse.wheel(0, 5000)
  await expect(page.getByText('Tambah Pilihan')).toBeInViewport()
  await field.click()
  await page.setViewportSize({ width: 390, height: 500 })
  // `toBeInViewport` passes at the first moment it holds. Without this pause it could pass before
  // the page has reacted to the new size.
  await page.waitForTimeout(300)
  await expect(field).toBeInViewport()
})

test('a keyboard leaves room for what a search finds', async ({ browser, baseURL }) => {
  for (const [uid, address, found] of [
    ['gudep', '/list-presence-page?arg=1', /^Kehadiran Budi/],
    ['kwarcab', '/zemka-main', /Arif Ramadhan/],
  ] as const) {
    const page = await openAs(browser, uid, baseURL)
    await page.goto(address)
    await page.getByRole('searchbox').click()
    await page.setViewportSize({ width: 360, height: 400 })
    // A ratio of 1 asks for the whole button; one that is half cut off would otherwise pass.
    await expect(page.getByRole('button', { name: found }).first()).toBeInViewport({ ratio: 1 })
  }
})

test('a search begins at the first that it finds, also from far down a list', async ({ browser, baseURL }) => {
  for (const [uid, address] of [
    ['gudep', '/list-presence-page?arg=1'],
    ['besar', '/data-potensi-page'],
  ] as const) {
    const page = await openAs(browser, uid, baseURL)
    await page.goto(address)
    if (uid === 'besar') await page.getByText('Lewati', { exact: true }).click()
    const rows = page.getByText(/^\d{12}$/)
    // The row gets a locator by its own text, because `rows.first()` would follow whichever row
    // comes first after the search.
    const first = page.getByText(await rows.first().innerText(), { exact: true })
    const search = page.getByRole('searchbox').last()
    for (const text of ['a', '']) {
      await rows.first().hover()
      // A single turn of the wheel may not move the list far enough, so it repeats until the row
      // is gone. The short timeout lets the next turn follow soon.
      await expect(async () => {
        await page.mouse.wheel(0, 600)
        await expect(first).not.toBeInViewport({ timeout: 100 })
      }).toPass()
      await search.fill(text)
      await search.press('Enter')
      await expect(first).toBeInViewport({ ratio: 1 })
    }
  }
})
