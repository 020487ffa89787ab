/*
 * Tests what happens when the code of a page cannot be loaded, by answering requests for script
 * files in the browser itself. A plain failure has to show a message and let somebody try again.
 * When the start page names another main script, a new version is out and the page is to be opened
 * anew, but not while something is unsent, and not over and over. Most tests count
 * domcontentloaded to tell how often the page was opened.
 */
import { expect } from '@playwright/test'
import { openAs, openFeed } from './app'
import { test } from './settled'

const code = /\/info_page-.+\.js/
const failure = 'Halaman tidak dapat dimuat, periksa koneksi internet lalu coba lagi'

test('says when the code of a page or a tap does not come, and tries again', async ({
  browser,
  baseURL,
  page: window,
}) => {
  // An aborted request is what a lost connection looks like, unlike the 404 further down, which
  // says that the file is gone.
  await window.route(/\/scan_dialog-.+\.js/, (route) => route.abort())
  await window.goto('/sign-in')
  await window.getByRole('button', { name: 'Daftar' }).click()
  await expect(window.getByText(failure)).toBeVisible()
  await window.unroute(/\/scan_dialog-.+\.js/)
  // The same tap has to work now without the page being loaded again.
  await window.getByRole('button', { name: 'Daftar' }).click()
  await expect(window.getByRole('dialog')).toBeVisible()

  const page = await openAs(browser, 'budi', baseURL)
  await page.route(code, (route) => route.abort())
  await page.goto('/info-page')
  await expect(page.getByText(failure)).toBeVisible()
  await page.unroute(code)
  await page.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(page.getByRole('heading', { name: 'Tentang' })).toBeVisible()
})

test('opens nothing anew over what somebody has not sent', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'gudep', baseURL)
  await page.goto('/list-presence-page?arg=1')
  const member = page.getByLabel(/^Kehadiran/).first()
  await member.click()
  await page.getByRole('menuitem', { name: 'Sakit' }).click()
  await page.route(/\/scan_member_meet_page-.+\.js/, (route) => route.fulfill({ status: 404 }))
  // Only the start page itself matches here. It names another main script, which together with the
  // missing file tells of a new version.
  await page.route(`${baseURL}/`, (route) => route.fulfill({ body: '<script src="main_prod-newer.js"></script>' }))
  await page.getByRole('button', { name: /Pindai KTA/ }).click()
  await expect(page.getByText('Ada versi baru. Simpan dulu, lalu coba lagi')).toBeVisible()
  // Had the page been opened anew, the mark that was not sent would be lost.
  await page.goBack()
  await expect(member).toHaveAccessibleName(/Sakit/)
})

test('tells of a new version before it takes what somebody has ticked', async ({ browser, baseURL }) => {
  const page = await openAs(browser, 'gudep', baseURL)
  // Counting begins before goto, so 1 is the first load and 2 the one that brings the new version.
  let opened = 0
  page.on('domcontentloaded', () => opened++)
  await page.goto('/pencapaian-page')
  const member = page.getByRole('checkbox').first()
  await member.click()
  await page.route(/\/approval_sku_page-.+\.js/, (route) => route.fulfill({ status: 404 }))
  await page.route(`${baseURL}/`, (route) => route.fulfill({ body: '<script src="main_prod-newer.js"></script>' }))
  await page.getByRole('button', { name: 'Lihat Detail' }).first().click()
  await expect(page.getByText('Ada versi baru. Simpan dulu, lalu coba lagi')).toBeVisible()
  await page.goBack()
  await expect(member).toBeChecked()
  await page.getByRole('button', { name: 'Lihat Detail' }).first().click()
  await expect(async () => {
    // The page may have been opened anew already, and then the tap is not needed. The short
    // timeout lets toPass look at the count again soon.
    if (opened === 1) await page.getByRole('button', { name: 'Coba lagi' }).click({ timeout: 1000 })
    expect(opened).toBe(2)
  }).toPass()
})

test('opens nothing anew while a post is on its way', async ({ browser, baseURL }) => {
  const page = await openFeed(browser, 'budi', baseURL)
  // openFeed has loaded the page before the listener is there, so counting begins at 1.
  let opened = 1
  page.on('domcontentloaded', () => opened++)
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    // A promise runs this function at once, so letGo is the real one before a request can be held.
    letGo = resolve
  })
  // The post stays on its way until letGo is called, and is then sent on as usual.
  await page.route(/feed\/post$/, (route) => held.then(() => route.continue()))
  await page.route(/\/notification_page-.+\.js/, (route) => route.fulfill({ status: 404 }))
  await page.route(`${baseURL}/`, (route) => route.fulfill({ body: '<script src="main_prod-newer.js"></script>' }))
  await page.getByRole('button', { name: 'Buat postingan' }).click()
  await page.getByLabel('Apa yang ingin Anda posting?').fill('Sampai jumpa di lapangan')
  await page.getByRole('button', { name: 'Posting', exact: true }).click()
  await page.keyboard.press('Escape')
  await page.goBack()
  await page.getByRole('button', { name: 'Ya' }).click()
  await page.getByRole('button', { name: 'Notifikasi' }).click()
  const again = page.getByRole('button', { name: 'Coba lagi' })
  await again.click()
  // Leaves time for an unwanted fresh start to show itself in the count before the second tap.
  await page.waitForTimeout(1500)
  await again.click()
  await expect(page.getByText('Ada versi baru. Simpan dulu, lalu coba lagi')).toBeVisible()
  expect(opened).toBe(1)
  // Once the post has gone out there is nothing left to lose, and trying again may open the page
  // anew.
  letGo()
  await expect(async () => {
    if (opened === 1) await again.click({ timeout: 1000 })
    expect(opened).toBe(2)
  }).toPass()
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
  // The goto and one fresh start make 2. The message takes the place of a third, as the file is
  // still missing and another start would only lead to the next.
  expect(opened).toHaveLength(2)
  await page.unroute(code)
  await page.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(page.getByRole('heading', { name: 'Tentang' })).toBeVisible()
})
