/*
 * Drives the app through sign-in, the browser's history and a session shared by two windows. The
 * first and last tests sign in through the form, while the middle two start from a page that
 * openAs gives them for one account. Between history steps they wait for something visible or for
 * the address, so that the next step starts from a page that has settled.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

test('signs in, opens a page by its address and goes back with the browser', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Mulai' }).click()
  await page.getByLabel('Email').fill('budi@mervosa.test')
  await page.getByLabel('Password').fill('mervosa1')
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
  // The name matches as a part of the button's name, so several buttons can fit. The last one in
  // the document is taken, because a click on several matches would throw.
  const tap = (name: string) => page.getByRole('button', { name }).last().click()
  await page.goto('/keamanan-page')
  await tap('Ubah Kata Sandi')
  await expect(page.getByLabel('Kata Sandi Lama')).toBeVisible()
  // The reload drops whatever the app held in memory. The form must come back from its address,
  // and the step back after it must still find the security page.
  await page.reload()
  await expect(page.getByLabel('Kata Sandi Lama')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Keamanan' })).toBeVisible()

  await tap('Kembali')
  await page.getByRole('tab', { name: 'Profil' }).click()
  await tap('Pilihan lain')
  await page.getByText('Keluar').click()
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()
  // Forward leads to an address from the ended session. The sign-in page must show there instead,
  // and its own back button must lead to the start page.
  await page.goForward()
  await expect(page.getByText('Masuk ke Mervosa Dolvek')).toBeVisible()
  await tap('Kembali')
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()
})

test("the browser's back button closes what stands open, and loses no input", async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'budi', baseURL)
  // A locator is looked up anew at each use, so this one serves both the first dialog and the
  // later question about leaving the form.
  const dialog = page.getByRole('dialog')
  await page.goto('/')
  await page.getByRole('button', { name: 'Kwartir', exact: true }).click()
  await expect(dialog).toBeVisible()
  await page.goBack()
  await expect(dialog).toHaveCount(0)

  await page.getByRole('tab', { name: 'Profil' }).press('Space')
  await page.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await page.getByRole('menuitem', { name: 'Ubah Profil' }).click()
  await page.getByLabel('Nama').fill('Budi Hartono')
  // Kept to compare with later: going back moves the address first, and the app must then restore
  // exactly this one.
  const form = page.url()
  await page.goBack()
  await expect(page.getByText('Keluar dari formulir?')).toBeVisible()
  // Pressed again before the address is back, the button would not be heard.
  await expect(page).toHaveURL(form)
  // The second step back answers the question by closing it: the dialog goes, while the address
  // and the typed name stay.
  await page.goBack()
  await expect(dialog).toHaveCount(0)
  await expect(page.getByLabel('Nama')).toHaveValue('Budi Hartono')
  await expect(page).toHaveURL(form)

  // The app starts afresh at the form's address, and filling in the name gives it input to lose
  // again. 'Tidak' must then stay on the form, and 'Ya' must leave it for the index page.
  await page.reload()
  await page.getByLabel('Nama').fill('Budi Hartono')
  await page.goBack()
  await page.getByRole('button', { name: 'Tidak' }).click()
  await expect(page).toHaveURL(form)
  await page.goBack()
  await page.getByRole('button', { name: 'Ya' }).click()
  await expect(page).toHaveURL(/index-page/)
})

test('two windows show the same person, whoever signs in', async ({ context, page }) => {
  // A page of the same context shares cookies and storage with the first, as two windows of one
  // browser do.
  const other = await context.newPage()
  const tap = (window: Page, name: string) => window.getByRole('button', { name }).last().click()
  const showProfile = (window: Page) => window.getByRole('tab', { name: 'Profil' }).click()
  const signIn = async (uid: string) => {
    await page.goto('/sign-in')
    await page.getByLabel('Email').fill(`${uid}@mervosa.test`)
    await page.getByLabel('Password').fill('mervosa1')
    await tap(page, 'Masuk')
    await showProfile(page)
  }
  await signIn('kakak')
  // Nobody signs in here: this window must find the account that the first window signed in.
  await other.goto('/')
  await showProfile(other)
  await expect(other.getByText('Arif Ramadhan').first()).toBeVisible()

  await page.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await page.getByText('Keluar').click()
  // This window is not reloaded, so the sign-out in the other one has to reach it by itself, as
  // does the next person's sign-in.
  await expect(other.getByRole('button', { name: 'Mulai' })).toBeVisible()
  await signIn('adik')
  await showProfile(other)
  await expect(other.getByText('Aisyah Ramadhani').first()).toBeVisible()
})
