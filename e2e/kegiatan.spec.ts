/*
 * Tests an event and its evaluations with two people in each test. In the first, kwarcab fills in
 * the form and publishes the event, budi joins it, and a photo, a report and a new place follow,
 * which then have to show on the pages. In the second, budi files an evaluation and nasional
 * answers it. Small helpers work the fields; uploads are fetched from the server under test, so
 * they need no files on disk.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/**
 * The role tells apart a button and a field of the same name. Where several still match, last()
 * takes the latest in the document.
 */
const tap = (page: Page, name: string, role: 'button' | 'combobox' | 'checkbox' | 'option' | 'menuitem' = 'button') =>
  page.getByRole(role, { name, exact: true }).last().click()
const fill = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text)

async function fileFrom(page: Page, address: string, mimeType: string) {
  const answer = await page.request.get(address)
  // The last part of the address becomes the name: /api/files/pdf/Petunjuk.pdf gives Petunjuk.pdf,
  // the text that pickDocument then waits for.
  return { name: address.split('/').at(-1) as string, mimeType, buffer: await answer.body() }
}
async function pickPhoto(page: Page, name: string) {
  // The wait begins before the taps, as the chooser opens during them.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(/Pilih (gambar|Foto) dari galeri Anda/).click()
  await tap(page, 'Galeri')
  await (await chooser).setFiles(await fileFrom(page, `/api/files/kta/${name}.png`, 'image/png'))
  // The button that removes the picture shows that it has been taken, so the form is not sent
  // without it.
  await expect(page.getByRole('button', { name: /^Hapus gambar/ })).toBeVisible()
}
async function pickDocument(page: Page) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Pilih dokumen Anda').last().click()
  await (await chooser).setFiles(await fileFrom(page, '/api/files/pdf/Petunjuk.pdf', 'application/pdf'))
  await expect(page.getByText('Petunjuk.pdf').last()).toBeVisible()
}
async function pickDay(page: Page, label: string, day: string) {
  await tap(page, label, 'combobox')
  // The exact label finds the field of the open dialog and not one such as Tanggal Mulai.
  await fill(page, 'Tanggal', day)
  await tap(page, 'OK')
}
async function choose(page: Page, label: string, option: string) {
  await tap(page, label, 'combobox')
  await tap(page, option, 'option')
}

test('an organiser publishes an event, a member joins it, and photos and a report follow', async ({
  browser,
  baseURL,
}) => {
  const name = `Jelajah Kota ${Date.now()}`
  const cahyo = await openAs(browser, 'kwarcab', baseURL)
  // Permission and position have to be set before the map is opened, since it is expected to start
  // at -6.9, 107.6.
  await cahyo.context().grantPermissions(['geolocation'])
  await cahyo.context().setGeolocation({ latitude: -6.9, longitude: 107.6 })
  await cahyo.goto('/giat-kegiatan')
  await tap(cahyo, 'Kelola Giat')
  await tap(cahyo, 'Tambah Kegiatan')
  await pickPhoto(cahyo, 'budi')
  await fill(cahyo, 'Nama Kegiatan', name)
  await choose(cahyo, 'Tingkatan Kegiatan', 'Kwarcab')
  await fill(cahyo, 'Deskripsi Kegiatan', 'Dua belas pos di kota lama')
  // The event lies far ahead, and registration runs from 2026-01-01 to 2090-02-01, so that budi
  // can join on a day in between.
  await pickDay(cahyo, 'Tanggal Mulai', '2090-03-05')
  await pickDay(cahyo, 'Tanggal Selesai', '2090-03-06')
  await choose(cahyo, 'Peserta Kegiatan', 'Penggalang')
  // Closes the list of participants, which a choice alone does not do, before the next field is
  // used.
  await cahyo.keyboard.press('Escape')
  await choose(cahyo, 'Penyelenggara Kegiatan', 'Perkemahan')
  await fill(cahyo, 'Rencana Jumlah Peserta', '60')
  await fill(cahyo, 'Tipe Budget', 'mandiri')
  // Two fields share this label. The combobox opens the map; the text field, filled after it,
  // takes the name of the place.
  await tap(cahyo, 'Lokasi Kegiatan', 'combobox')
  await expect(cahyo.getByText('-6.9, 107.6')).toBeVisible()
  await tap(cahyo, 'Pilih')
  await fill(cahyo, 'Lokasi Kegiatan', 'Alun-alun')
  await tap(cahyo, 'Individu', 'checkbox')
  await pickDay(cahyo, 'Pendaftaran Dibuka', '2026-01-01')
  await pickDay(cahyo, 'Pendaftaran Ditutup', '2090-02-01')
  await pickDocument(cahyo)
  await tap(cahyo, 'Buat Kegiatan')
  await tap(cahyo, 'Tutup')

  const budi = await openAs(browser, 'budi', baseURL)
  await budi.goto('/giat-kegiatan')
  await budi.getByText(name).click()
  await tap(budi, 'Ikuti Kegiatan')
  await tap(budi, 'Ya')
  await expect(budi.getByRole('button', { name: 'Berhenti Mengikuti' })).toBeVisible()

  await cahyo.getByText(name).last().click()
  await tap(cahyo, 'Daftar Peserta')
  await expect(cahyo.getByText('Budi Santoso').last()).toBeVisible()
  await cahyo.goBack()
  await tap(cahyo, 'Unggah Foto')
  await pickPhoto(cahyo, 'dewasa')
  await tap(cahyo, 'Simpan')
  await tap(cahyo, 'Unggah Laporan Kegiatan')
  await pickDocument(cahyo)
  await tap(cahyo, 'Simpan')
  await expect(cahyo.getByRole('button', { name: 'Laporan Kegiatan' })).toBeVisible()
  await tap(cahyo, 'Galeri Kegiatan')
  await expect(cahyo.getByRole('button', { name: 'Lihat galeri' })).toBeVisible()

  await cahyo.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await tap(cahyo, 'Ubah', 'menuitem')
  await fill(cahyo, 'Lokasi Kegiatan', 'Taman Kota')
  await tap(cahyo, 'Edit Kegiatan')
  await expect(cahyo.getByText('Taman Kota').last()).toBeVisible()
  // This page was loaded before the change and the report, so it has to fetch the event anew.
  await budi.reload()
  await expect(budi.getByText('Taman Kota')).toBeVisible()
  await expect(budi.getByRole('button', { name: 'Laporan Kegiatan' })).toBeVisible()
})

test('a participant says what they think of an event, and gets an answer', async ({ browser, baseURL }) => {
  const text = `Antrean makan terlalu panjang ${Date.now()}`
  const budi = await openAs(browser, 'budi', baseURL)
  await budi.goto('/giat-vantrel-page')
  // An introduction meets both people here and has to be skipped before the buttons behind it can
  // be used.
  await tap(budi, 'Lewati')
  await tap(budi, 'Evaluasi')
  await budi.getByText('Evaluasi bersifat umum').click()
  await tap(budi, 'Tambah Evaluasi')
  await fill(budi, 'Beri Masukan', text)
  await pickPhoto(budi, 'budi')
  await budi.getByRole('radio', { name: '3, Cukup' }).click()
  await tap(budi, 'Simpan')
  await tap(budi, 'Tutup')

  const nadia = await openAs(browser, 'nasional', baseURL)
  await nadia.goto('/giat-vantrel-page')
  await tap(nadia, 'Lewati')
  await tap(nadia, 'Evaluasi')
  await nadia.getByText('Evaluasi bersifat umum').click()
  await nadia.getByText(text).click()
  await expect(nadia.getByRole('button', { name: 'Lihat gambar 1' })).toBeVisible()
  await fill(nadia, 'Kirim Balasan', 'Besok ada dua antrean')
  await tap(nadia, 'Kirim')
  await expect(nadia.getByText('Besok ada dua antrean')).toBeVisible()

  // The entry is opened from the list that was on screen before the answer came; on the way back
  // that list has to bear the mark.
  await budi.getByText(text).click()
  await expect(budi.getByText('Besok ada dua antrean')).toBeVisible()
  await budi.goBack()
  // Looking inside the button that holds this very text keeps the mark on another entry from
  // counting.
  await expect(budi.getByRole('button', { name: text }).getByText('Balasan')).toBeVisible()
})
