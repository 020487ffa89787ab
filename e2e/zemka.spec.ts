/*
 * Takes an award application from the applicant to the council and back. Dewi fills in the form,
 * adds a course with an uploaded proof and sends it; the council searches for her, opens the
 * proof, ticks the requirements and approves. Her page stays open all the while and is reloaded at
 * the end to show the decision.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const NOTE = 'Pertimbangan/Rekomendasi Dewan Kehormatan'

const tap = (page: Page, name: string | RegExp, role: 'button' | 'combobox' | 'checkbox' | 'tab' = 'button') =>
  page
    .getByRole(role, { name, exact: typeof name === 'string' })
    .last()
    .click()
async function choose(page: Page, label: string, option: string) {
  await tap(page, label, 'combobox')
  await page.getByRole('option', { name: option, exact: true }).click()
}

test('somebody asks for an award with a proof, the council approves, and the applicant hears of it', async ({
  browser,
  baseURL,
}) => {
  const dewi = await openAs(browser, 'dewasa', baseURL)
  await dewi.goto('/zemka-main')
  // The form fills in the name from the account. Waiting for it makes sure that the data has
  // loaded before anything is typed.
  await expect(dewi.getByLabel('Nama', { exact: true })).toHaveValue('Dewi Anggraini')
  await choose(dewi, 'Tanda Penghargaan', 'Pancawarsa I')
  await dewi.getByLabel('Jabatan Diluar Vantrel (saat ini)').fill('Guru')
  await tap(dewi, 'Tanggal Diangkat/Dikukuhkan', 'combobox')
  await dewi.getByLabel('Tanggal', { exact: true }).fill('2019-08-14')
  await tap(dewi, 'OK')
  await dewi.getByLabel('Kewarganegaraan').fill('Indonesia')

  await tap(dewi, /^Tambah Pendidikan Kevantrelan/)
  await choose(dewi, 'Nama Kursus', 'KMD')
  await tap(dewi, 'Tanggal', 'combobox')
  // The combobox just opened is called 'Tanggal' too, so the last match is needed to reach the
  // field inside the picker.
  await dewi.getByLabel('Tanggal', { exact: true }).last().fill('2020-02-03')
  await tap(dewi, 'OK')
  // Started before the taps that open the chooser, so that its event can't be missed. The
  // picture's bytes are fetched from the server while the wait goes on.
  const chooser = dewi.waitForEvent('filechooser')
  await dewi.getByText('Pilih dokumen Anda').last().click()
  await tap(dewi, 'File')
  const photo = await dewi.request.get('/api/files/foto/kemah-3.webp')
  await (await chooser).setFiles({ name: 'piagam.png', mimeType: 'image/png', buffer: await photo.body() })
  await expect(dewi.getByText('piagam.png')).toBeVisible()
  await dewi.getByRole('button', { name: 'Simpan' }).last().click()

  await dewi.getByLabel('Syarat yang Telah Dipenuhi').fill('Lima tahun membina')
  await dewi.getByLabel('Uraian Perbuatan').fill('Tidak pernah absen')
  await tap(dewi, /^Dengan mengisi/, 'checkbox')
  await tap(dewi, 'Simpan')
  await tap(dewi, 'Ajukan')
  await expect(dewi.getByText('Berhasil Kirim')).toBeVisible()
  await tap(dewi, 'Tutup')
  await expect(dewi.getByText('Pengajuan dibuat')).toBeVisible()

  const council = await openAs(browser, 'dewan.kwarcab', baseURL)
  await council.goto('/zemka-main')
  await tap(council, 'Persetujuan', 'tab')
  // The list is searched by the applicant's name, and Enter submits the search before her entry is
  // tapped.
  await council.getByRole('searchbox').fill('Dewi Anggraini')
  await council.keyboard.press('Enter')
  await tap(council, /^Dewi Anggraini/)
  await tap(council, 'Selanjutnya')
  // Waits for a response whose address contains 'unggahan'. Its success shows that the council's
  // account can load what another account uploaded, which a visible button alone would not prove.
  const proof = council.waitForResponse(/unggahan/)
  await tap(council, 'Bukti KMD')
  expect((await proof).ok()).toBe(true)
  // Closes the proof with the browser's history; the review must still be there to go on with.
  await council.goBack()
  await tap(council, 'Selanjutnya')
  await tap(council, 'Aktif membina sekurang-kurangnya lima tahun', 'checkbox')
  await tap(council, 'Berkelakuan baik', 'checkbox')
  await tap(council, 'Selanjutnya')
  await council.getByLabel(NOTE).fill('Layak')
  await tap(council, 'Setujui')
  await tap(council, 'Simpan')
  await expect(council.getByText('Berhasil Disetujui')).toBeVisible()

  await dewi.reload()
  await expect(dewi.getByText('Pengajuan disetujui Dewan Kehormatan Kwarcab')).toBeVisible()
})
