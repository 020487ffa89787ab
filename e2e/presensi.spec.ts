/*
 * Follows attendance from a new class to a member's own report. A leader creates the class and a
 * meeting, records one member by scanning a card and another by hand, and ends the meeting; the
 * member's totals must then have grown. Both people keep their pages open, because the member's
 * totals are read once before the meeting ends and once after. The steps depend on each other in
 * this order.
 */
import { expect, type Page } from '@playwright/test'
import { openAs, show } from './app'
import { test } from './settled'

/**
 * Hidden matches are dropped before `.last()` chooses, so a page underneath cannot take the click.
 * A string must match the whole name, while a RegExp sets its own bounds, as `/^Jelajah kota/`
 * does for a button whose name goes on after the title.
 */
const tap = (
  page: Page,
  name: string | RegExp,
  role: 'button' | 'checkbox' | 'radio' | 'combobox' | 'menuitem' = 'button',
) =>
  page
    .getByRole(role, { name, exact: typeof name === 'string' })
    .and(page.locator(':visible'))
    .last()
    .click()

/** Pages stay below the one that is open. */
const text = (page: Page, text: string | RegExp) => page.getByText(text).and(page.locator(':visible')).last()

/**
 * The field and the input in its dialog have separate labels: `Jam Mulai` opens a dialog whose
 * input is called `Jam`. The value counts once `OK` is tapped.
 */
async function pick(page: Page, field: string, input: string, value: string) {
  await tap(page, field, 'combobox')
  await page.getByRole('dialog').getByLabel(input).fill(value)
  await tap(page, 'OK')
}

test('a unit leader makes a class and takes its attendance, and a member reads how often he came', async ({
  browser,
  baseURL,
}) => {
  const leader = await openAs(browser, 'gudep', baseURL)
  await leader.context().grantPermissions(['camera'])
  // An init script runs before the page's own scripts, so the entry is already there on the first
  // load.
  await leader.addInitScript(() => localStorage.setItem('MervosaBox.OpenPopUpPresensi', 'true'))
  await leader.goto('/presence-page')
  await tap(leader, 'Kelola Kelas')
  await tap(leader, 'Tambah Kelas')
  await leader.getByLabel('Nama Kelas').fill('Regu Rajawali')
  await tap(leader, 'Budi Santoso', 'checkbox')
  await tap(leader, 'Sari Lestari', 'checkbox')
  await tap(leader, 'Simpan')
  await tap(leader, 'Tutup')

  await tap(leader, 'Regu Rajawali')
  await tap(leader, 'Tambah Pertemuan')
  await leader.getByLabel('Nama Pertemuan').fill('Jelajah kota')
  await tap(leader, 'Offline', 'radio')
  await leader.getByLabel('Ruang Pertemuan').fill('Taman kota')
  await leader.getByLabel('Catatan Pertemuan').fill('Bawa minum')
  // The Swedish locale writes dates as year-month-day, such as 2010-11-02, which is the form a
  // date input takes. It runs in the browser so that the browser's time zone decides which day it
  // is.
  const today = await leader.evaluate(() => new Date().toLocaleDateString('sv'))
  await pick(leader, 'Tanggal', 'Tanggal', today)
  // The meeting spans the whole day, so it counts as running at practically any hour the test
  // starts.
  await pick(leader, 'Jam Mulai', 'Jam', '00:00')
  await pick(leader, 'Jam Selesai', 'Jam', '23:59')
  await tap(leader, 'Tambah')
  await tap(leader, 'Tutup')

  await tap(leader, /^Jelajah kota/)
  await expect(text(leader, 'Berlangsung')).toBeVisible()
  await tap(leader, 'Presensi')
  await show(leader, '/api/files/kta/budi.png')
  await tap(leader, 'Pindai KTA')
  await expect(leader.getByText('Anggota Sudah Presensi (1)')).toBeVisible()
  await tap(leader, 'Simpan')
  await expect(leader.getByRole('button', { name: 'Kehadiran Budi Santoso: Hadir' })).toBeVisible()
  await tap(leader, /^Kehadiran Sari Lestari/)
  await tap(leader, 'Izin', 'menuitem')
  await tap(leader, 'Simpan')
  await expect(text(leader, '1Izin')).toBeVisible()

  const member = await openAs(browser, 'budi', baseURL)
  await member.goto('/presence-page')
  await tap(member, 'Lewati')
  const report = text(member, /^\d+ dari \d+ Kehadiran$/)
  // Taken while the meeting is still open, as the base for the comparison at the end.
  const before = await report.textContent()
  await leader.goBack()
  await tap(leader, 'Akhiri Pertemuan')
  await tap(leader, 'Ya')
  await expect(text(leader, 'Berakhir')).toBeVisible()
  await member.reload()
  // Both numbers must rise by one: `3 dari 5 Kehadiran` has to become `4 dari 6 Kehadiran`.
  // Counting from the earlier text keeps the check independent of meetings that were already
  // there.
  await expect(report).toHaveText((before ?? '').replace(/\d+/g, (count) => `${Number(count) + 1}`))
})
