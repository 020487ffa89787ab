/*
 * Follows one incoming letter through four accounts: a clerk registers it with a PDF, then the
 * head, the secretary and the chair open it and send it on. The accounts share nothing here but
 * the server's state and the letter's subject. Their order matters, since an office finds the
 * letter only after the one before has sent it. The chair's history at the end must name four
 * people.
 */
import { type Browser, expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/**
 * The clerk types this subject and openLetter searches for it, so both have to use the same text.
 */
const SUBJECT = 'Undangan Bakti Desa'

/**
 * Hidden matches are dropped before the last one is taken, so a button that is in the document but
 * not shown can't be picked. The exact option counts for strings only, and a pattern such as
 * /^Surat Masuk/ also fits a name that goes on after these words.
 */
const tap = (page: Page, name: string | RegExp, role: 'button' | 'checkbox' | 'tab' = 'button') =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':visible')).last().click()

/** The letters' home, as the menu of all features opens it. */
async function openHome(browser: Browser, uid: string, baseURL?: string) {
  const page = await openAs(browser, uid, baseURL)
  // An init script runs before the page's own scripts, so the flag is already stored when the app
  // first reads it.
  await page.addInitScript(() => localStorage.setItem('MervosaBox.OpenPopUpSurat', 'true'))
  await page.goto('/disposisi-page')
  return page
}
async function openLetter(browser: Browser, uid: string, baseURL?: string) {
  const page = await openHome(browser, uid, baseURL)
  await tap(page, /^Surat Masuk/)
  await page.getByText(SUBJECT).first().click()
  return page
}
/**
 * Needs an open letter whose recipients, where any are to be chosen, are saved already. It returns
 * only after the success message, so the next account can't look for the letter too early.
 */
async function sendOn(page: Page, note: string) {
  await page.getByLabel('Catatan').fill(note)
  await tap(page, 'Simpan dan Teruskan')
  await tap(page, 'Ya')
  await expect(page.getByText('Surat Berhasil dikirim')).toBeVisible()
}

test('a letter comes in with a document, and each office sends it on', async ({ browser, baseURL }) => {
  const clerk = await openHome(browser, 'tu.kwarcab', baseURL)
  await tap(clerk, /^Surat Masuk/)
  await tap(clerk, 'Tambah')
  await clerk.getByLabel('Asal Surat').fill('Dinas Sosial')
  await clerk.getByLabel('Perihal').fill(SUBJECT)
  // 'Tanggal Surat' is also the beginning of the other label, so only an exact name tells the two
  // apart. OK takes the day that the picker offers.
  for (const label of ['Tanggal Surat', 'Tanggal Surat Masuk']) {
    await clerk.getByRole('combobox', { name: label, exact: true }).click()
    await tap(clerk, 'OK')
  }
  await clerk.getByText('Pilih dokumen Anda').click()
  // The wait starts before the tap and is awaited after it; begun later, it could miss the
  // chooser.
  const chooser = clerk.waitForEvent('filechooser')
  await tap(clerk, 'File')
  const document = await clerk.request.get('/api/files/pdf/Undangan.pdf')
  await (await chooser).setFiles({ name: 'undangan.pdf', mimeType: 'application/pdf', buffer: await document.body() })
  await tap(clerk, 'Kirim')
  await tap(clerk, 'Ya')
  await expect(clerk.getByText('Berhasil Mengirim Surat Masuk')).toBeVisible()
  await tap(clerk, 'Tutup')
  await clerk.getByLabel('Catatan').fill('Mohon arahan')
  await tap(clerk, 'Simpan dan Teruskan')
  await clerk.getByLabel('Nomor Agenda').fill('77')
  await tap(clerk, 'Simpan')
  await tap(clerk, 'Ya')
  await expect(clerk.getByText('No agenda surat Berhasil di simpan')).toBeVisible()

  const head = await openLetter(browser, 'kepala.kwarcab', baseURL)
  await expect(head.getByText('Mohon arahan')).toBeVisible()
  await tap(head, 'Ditujukan kepada')
  await tap(head, 'Pimpinan')
  await tap(head, 'Ka Kwarcab', 'checkbox')
  await tap(head, 'Simpan')
  await sendOn(head, 'Untuk pimpinan')

  const secretary = await openLetter(browser, 'sekretaris.kwarcab', baseURL)
  await tap(secretary, 'Disposisi')
  await tap(secretary, 'Bendahara Kwarcab', 'checkbox')
  await tap(secretary, 'Simpan')
  await sendOn(secretary, 'Siapkan anggaran')

  const chair = await openLetter(browser, 'ka.kwarcab', baseURL)
  await chair.getByText('undangan.pdf').click()
  await expect(chair.getByRole('heading', { name: 'Lampiran' })).toBeVisible()
  await tap(chair, 'Kembali')
  await sendOn(chair, 'Hadir')
  await tap(chair, 'Tutup')
  await tap(chair, 'Riwayat')
  // A person may stand in the history more than once, so the first entry with each name is enough.
  for (const name of ['Maman Abdurahman', 'Deden Mulyana', 'Cecep Suhendar', 'Tatang Rukmana'])
    await expect(chair.getByRole('listitem').filter({ hasText: name }).first()).toBeVisible()
})
