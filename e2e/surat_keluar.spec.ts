/*
 * Tests outgoing letters and memos. In the first test a chair signs a letter, a clerk picks it up
 * from the notifications and sends it to two regions, and a regional account must find it among
 * its incoming letters. In the second, a chair drags a memo's recipient to another place, and the
 * order must outlast a reload.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/**
 * The role tells controls of one name apart: 'Ya' is first a radio button in the signing form and
 * then the button that confirms.
 */
const tap = (page: Page, name: string | RegExp, role: 'button' | 'checkbox' | 'combobox' | 'radio' = 'button') =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':visible')).last().click()

test('a chair signs a letter, and the clerk sends it to the branches that a search finds', async ({
  browser,
  baseURL,
}) => {
  const chair = await openAs(browser, 'ka.kwarcab', baseURL)
  await chair.goto('/surat-keluar-page')
  await chair.getByRole('button').filter({ hasText: 'Edaran Pemutakhiran Data Anggota' }).first().click()
  await tap(chair, 'Setujui')
  await tap(chair, 'Ya', 'radio')
  await chair.getByLabel('Nomor Induk Kependudukan (NIK)').fill('3273010101800001')
  await chair.getByLabel('Kode Passphrase').fill('mervosa1')
  await tap(chair, 'TTE')
  await tap(chair, 'Ya')
  await expect(chair.getByText('Dokumen berhasil ditandatangani secara elektronik')).toBeVisible()

  const clerk = await openAs(browser, 'tu.kwarcab', baseURL)
  await clerk.goto('/notification-page')
  await clerk.getByText('Edaran Pemutakhiran Data Anggota').first().click()
  await tap(clerk, 'Ditujukan Kepada')
  await tap(clerk, 'Kwarda', 'combobox')
  await clerk.getByRole('searchbox').last().fill('jawa')
  await tap(clerk, 'Jawa Barat', 'checkbox')
  // The search is emptied because Riau doesn't match 'jawa'. The count of two then shows that Jawa
  // Barat stayed chosen while the list changed.
  await clerk.getByRole('searchbox').last().fill('')
  await tap(clerk, 'Riau', 'checkbox')
  await tap(clerk, 'Tutup')
  await expect(clerk.getByText('2 kwarda')).toBeVisible()
  await tap(clerk, 'Kirim Surat')
  await expect(clerk.getByText('Kirim Surat Berhasil')).toBeVisible()

  const region = await openAs(browser, 'tu.kwarda', baseURL)
  await region.goto('/surat-masuk-page')
  await expect(region.getByText('Edaran Pemutakhiran Data Anggota').first()).toBeVisible()
})

test('a chair puts the recipients of a memo in another order with a finger', async ({ browser, baseURL }) => {
  const chair = await openAs(browser, 'ka.kwarda', baseURL)
  await chair.goto('/nota-dinas-page')
  await chair.getByRole('button').filter({ hasText: 'Tindak Lanjut Permohonan Peminjaman Bumi' }).first().click()
  const row = (name: string) => chair.getByRole('listitem').filter({ hasText: name })
  // The mouse works with places in the window, so the rows have to be in view, with room below
  // them for the drop.
  await row('Sekretaris Kwarda').evaluate((shown) => shown.scrollIntoView({ block: 'center' }))
  // Waits until what loads above has pushed the row down.
  await row('Ka Kwarda').first().hover()
  await chair.mouse.down()
  // The button is held still for a second before it moves, so that the app sees a long press and
  // not a scroll or a tap.
  await chair.waitForTimeout(1000)
  const to = await row('Sekretaris Kwarda').boundingBox()
  if (!to) throw new Error('The recipients are not there')
  // Ends one row's height below the target's lower edge: a row at 300 with a height of 60 ends at
  // 360, and the pointer goes to 420. The five steps send moves on the way, as a finger would.
  await chair.mouse.move(to.x + to.width / 2, to.y + 2 * to.height, { steps: 5 })
  await chair.mouse.up()
  await expect(chair.getByRole('button', { name: '3. Ka Kwarda' })).toBeVisible()
  await chair.reload()
  await expect(chair.getByRole('button', { name: '3. Ka Kwarda' })).toBeVisible()
})
