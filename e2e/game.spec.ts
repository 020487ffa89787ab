/*
 * Tests the game and what surrounds it: a level, the posting of a badge, a top-up and a voucher.
 * Each test opens a session of its own and goes straight to the address it needs. The level is
 * played through answer(), which looks up the question on screen in the sandbox's list of subjects
 * and types the word that belongs to it.
 */
import { expect, type Page } from '@playwright/test'
import { subjects } from '../sandbox/data/soal'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click()

/** Types the answer of the question on screen, or the same letter throughout, as fingers do: one after the other. */
async function answer(page: Page, place: string, wrong = '') {
  // Waiting for the counter, such as 2/5, makes sure that the text read next is not that of the
  // question before.
  await expect(page.getByText(place, { exact: true })).toBeVisible()
  // Below it stands what a screen reader was told last.
  const text = await page.locator('#root').innerText()
  const pairs = subjects.flatMap(({ soal }) => soal)
  // A question that is not in the list gives an empty word, and then nothing is typed.
  const word = pairs.find(([question]) => text.includes(question))?.[1] ?? ''
  const boxes = page.getByLabel(/^Huruf \d+ dari/)
  const given = await boxes.evaluateAll((all) => all.findIndex((box) => (box as HTMLInputElement).readOnly))
  // One box may be filled in already. With given 0 typing starts in the second box; with given 2 a
  // word of five gets letters 0, 1, 3 and 4, which relies on the focus passing over the filled
  // box. Without such a box given is -1, and no letter is left out.
  await boxes.nth(given === 0 ? 1 : 0).focus()
  for (const [index, letter] of [...word].entries()) if (index !== given) await page.keyboard.type(wrong || letter)
}

test('a level is played, and its points stand in the game and on the dashboard', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'baru', baseURL)
  await page.goto('/game-dashboard-page')
  await tap(page, 'Zozur Izero')
  await tap(page, /Siap Siaga/)
  await tap(page, /^Level 2,/)
  await answer(page, '1/5')
  // Three wrong words, all x, all y and all z, use up the question, after which the next one is
  // offered.
  for (const wrong of 'xyz') await answer(page, '2/5', wrong)
  await tap(page, 'Soal Berikutnya')
  for (const place of ['3/5', '4/5', '5/5']) await answer(page, place)
  await expect(page.getByLabel('Benar 4')).toBeVisible()
  // Four right answers of five, at 10 points each, make 40.
  await expect(page.getByLabel('Skor Poin 40')).toBeVisible()
  const result = page.url()
  await tap(page, 'Kembali')
  await expect(page.getByRole('button', { name: 'Level 2, 2,5 dari 3 bintang' })).toBeVisible()
  await page.goto(result)
  await expect(page.getByLabel('Benar 4')).toBeVisible()

  await page.goto('/level-avticity-dashboard-page')
  await expect(page.getByText('Bermain Mini Games')).toBeVisible()
})

test('a badge is posted with its card', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.goto('/pencapaian-page-leveling')
  await tap(page, /Rajin Hadir/)
  await tap(page, 'Bagikan')
  await tap(page, 'Postingan')
  const text = `Tujuh hari! ${Date.now()}`
  await page.getByLabel('Apa yang ingin Anda posting?').fill(text)
  await tap(page, 'Posting')
  await expect(page).toHaveURL(/pencapaian-page-leveling/)
  await page.goto('/profile-page')
  await page.getByRole('tab', { name: 'Postingan' }).click()
  await expect(page.getByText(text)).toBeVisible()
})

test('a deposit is paid on its own page, and a voucher is kept as a picture', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  await page.goto('/top-up-page')
  await page.getByRole('radio', { name: 'Rp50.000' }).click()
  await tap(page, 'Lanjut')
  // The bill opens in a page of its own, so the wait for it has to begin before the tap.
  const opened = page.context().waitForEvent('page')
  await tap(page, 'Buka Tagihan Pembayaran')
  const payment = await opened
  await payment.getByRole('button').first().click()
  await expect(payment.getByText('Selesai')).toBeVisible()
  await tap(page, 'Simpan')
  await expect(page.getByText('Saldo berhasil masuk')).toBeVisible()

  await page.goto('/voucher-trans')
  await page
    .getByText(/^Voucher berlaku pada/)
    .first()
    .click()
  await expect(page.getByLabel('Kode QR')).toBeVisible()
  const saved = page.waitForEvent('download')
  await tap(page, 'Unduh')
  expect((await saved).suggestedFilename()).toMatch(/^voucher-\d+\.png$/)
})
