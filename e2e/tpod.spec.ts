/*
 * Fills in an award application step by step as a member, has the first office approve it, and
 * reads the decision on the member's side. The helpers work on the last match, because forms that
 * open later come later in the document and repeat labels such as 'Tempat'. Each step of the form
 * has to be completed before 'Selanjutnya' brings the next one, and the office can act only after
 * the application is sent.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string, role: 'button' | 'option' | 'radio' | 'tab' = 'button') =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':visible')).last().click()
/**
 * The exact label keeps 'Jabatan' apart from 'Jabatan Dalam Vantrel (Saat Ini)', and 'Tanggal'
 * from 'Tanggal Mulai'.
 */
const fill = (page: Page, label: string, value: string) => page.getByLabel(label, { exact: true }).last().fill(value)
/**
 * The option is sought in the whole page and not inside the combobox, so the list must be opened
 * first.
 */
async function choose(page: Page, label: string, option: string) {
  await page.getByRole('combobox', { name: label, exact: true }).last().click()
  await tap(page, option, 'option')
}
/**
 * The day is typed as year, month and day, such as 2015-08-14, into the picker's own field, and
 * counts once OK is tapped.
 */
async function pickDay(page: Page, label: string, day: string) {
  await page.getByRole('combobox', { name: label, exact: true }).last().click()
  await fill(page, 'Tanggal', day)
  await tap(page, 'OK')
}
/**
 * Listens for the chooser before the click that opens it. The content is a short text made from
 * the name, such as '%PDF sk.pdf', so no file on disk is needed. Waiting for the name to show
 * keeps a following 'Simpan' from coming before the form has the file.
 */
async function pickFile(page: Page, name: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Pilih dokumen Anda').last().click()
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(`%PDF ${name}`) })
  await expect(page.getByText(name).last()).toBeVisible()
}

test('a member applies for an award, and reads what the first office has decided', async ({ browser, baseURL }) => {
  const member = await openAs(browser, 'dewasa', baseURL)
  await member.goto('/approval-tpod-page')
  await tap(member, 'Pengajuan', 'tab')
  await tap(member, 'Ajukan')
  await tap(member, 'Ajukan')
  await choose(member, 'Tanda Penghargaan', 'Lencana Karya Bakti')
  await choose(member, 'Nama Anggota', 'Guntur Wibowo')
  await tap(member, 'Putra', 'radio')
  await fill(member, 'Jabatan Dalam Vantrel (Saat Ini)', 'Ketua Gudep')
  await fill(member, 'Jabatan Diluar Vantrel (Saat Ini)', 'Guru')
  await pickDay(member, 'Tanggal Diangkat / Dikukuhkan', '2015-08-14')
  await fill(member, 'Bangsa', 'Indonesia')
  await fill(member, 'No. WhatsApp', '081200000001')
  await tap(member, 'Selanjutnya')

  await tap(member, 'Tambah Pendidikan')
  await choose(member, 'Pendidikan', 'S1')
  await fill(member, 'Nama Sekolah', 'Universitas Nusantara')
  await fill(member, 'Tahun Mulai', '2003')
  await fill(member, 'Tahun Selesai', '2007')
  await tap(member, 'Simpan')
  // Here the document is added after the record is saved, while in the later steps it belongs to
  // the record's form and comes before 'Simpan'.
  await pickFile(member, 'ijazah.pdf')
  await tap(member, 'Selanjutnya')

  await tap(member, 'Tambah Kevantrelan')
  await choose(member, 'Pendidikan Kevantrelan', 'KMD')
  await fill(member, 'Sebagai', 'Peserta')
  await fill(member, 'Tahun Menerima', '2012')
  await fill(member, 'Tempat', 'Bandung')
  await pickFile(member, 'kmd.pdf')
  await tap(member, 'Simpan')
  await tap(member, 'Selanjutnya')

  await tap(member, 'Tambah Riwayat')
  await fill(member, 'Jabatan', 'Ketua Gudep')
  await pickDay(member, 'Tanggal Mulai', '2015-03-12')
  await pickDay(member, 'Tanggal Selesai', '2018-03-11')
  await fill(member, 'Tempat', 'Bandung')
  await pickFile(member, 'sk.pdf')
  await tap(member, 'Simpan')
  await tap(member, 'Selanjutnya')

  // The same button name as in the step before, but this list holds earlier awards and not
  // positions.
  await tap(member, 'Tambah Riwayat')
  await fill(member, 'Jenis / Macam', 'Piagam Kwarcab')
  await pickDay(member, 'Tanggal Terima', '2019-08-14')
  await fill(member, 'Pemberian Dari', 'Kwarcab Kota Bandung')
  await fill(member, 'No. SK', '12/SK/2019')
  await pickFile(member, 'piagam.pdf')
  await tap(member, 'Simpan')
  await tap(member, 'Selanjutnya')

  // The summary joins the course's place and role, 'Bandung' and 'Peserta', from the third step.
  // It only has to be in the document, not in view.
  await expect(member.getByText('Bandung sebagai Peserta')).toBeAttached()
  await fill(member, 'Syarat yang telah dipenuhi', 'Aktif membina lebih dari sepuluh tahun')
  await fill(member, 'Uraian Perbuatan', 'Membina latihan mingguan')
  await tap(member, 'Ajukan')
  await tap(member, 'Konfirmasi')
  await expect(member.getByText('Penghargaan berhasil diajukan')).toBeVisible()
  await tap(member, 'Tutup')

  const office = await openAs(browser, 'dewan.kwarran', baseURL)
  await office.goto('/notification-page')
  await office.getByText('Pengajuan Tanda Penghargaan Diterima').first().click()
  await expect(office.getByText('Guntur Wibowo').last()).toBeVisible()
  await tap(office, 'Setujui')
  await expect(office.getByText('Berhasil menyetujui data ini')).toBeVisible()

  // The member's page has stayed open since the application was sent. The pattern allows any
  // space, or none, between the person's name and the award, as both are parts of one button.
  await member
    .getByRole('button', { name: /^Guntur Wibowo\s*Lencana Karya Bakti/ })
    .first()
    .click()
  await tap(member, 'Status')
  await expect(member.getByText('Disetujui Ka Dewan Kehormatan Kwarran').last()).toBeVisible()
})
