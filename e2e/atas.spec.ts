import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const PROGRAMME = 'Rodirirozir ur Avu Dizazore Davaze'
const PICTURE = 'sandbox/photos/upacara-2.webp'

const tap = (page: Page, name: string, role: 'button' | 'checkbox' | 'option' | 'radio' | 'tab' = 'button') =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':visible')).last().click()
const fill = (page: Page, label: string, value: string) => page.getByLabel(label, { exact: true }).last().fill(value)
async function choose(page: Page, label: string, option: string) {
  await page.getByRole('combobox', { name: label, exact: true }).last().click()
  await tap(page, option, 'option')
}
/** Into the first place that is still empty. */
async function addPicture(page: Page) {
  const places = page.getByText(/Ukuran file maksimum/i).and(page.locator(':visible'))
  await expect(places.first()).toBeVisible()
  const count = await places.count()
  await places.first().click()
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Galeri')
  await (await chooser).setFiles(PICTURE)
  await expect(places).toHaveCount(count - 1)
}
async function openProgramme(page: Page) {
  await page.goto('/')
  await tap(page, 'Jelajah', 'tab')
  await tap(page, 'Semua')
  await page.getByText(PROGRAMME).last().click()
}

test('an adult applies as a top achiever, and follows what both reviewers decide', async ({ browser, baseURL }) => {
  const member = await openAs(browser, 'dewasa', baseURL)
  await openProgramme(member)
  await tap(member, 'Persetujuan', 'checkbox')
  await tap(member, 'Tidak', 'radio')
  await tap(member, 'Selanjutnya')
  await expect(member.getByLabel('Nomor Gudep Putra')).not.toHaveValue('')
  await tap(member, 'Selanjutnya')
  await tap(member, 'Putri', 'radio')
  await fill(member, 'Kode Pos', '40132')
  for (let number = 0; number < 3; number++) await addPicture(member)
  await tap(member, 'Selanjutnya')
  await tap(member, 'Selanjutnya')
  await choose(member, 'Pekerjaan', 'Mahasiswa')
  await fill(member, 'Instansi', 'Universitas Nusantara')
  await tap(member, 'Selanjutnya')
  await choose(member, 'Tingkatan Vantrel Garuda', 'Penegak Garuda')
  await member.getByRole('combobox', { name: 'Tanggal Pencapaian' }).click()
  await fill(member, 'Tanggal', '2023-08-14')
  await tap(member, 'OK')
  await fill(member, 'Nomor', '12/KPTS')
  await addPicture(member)
  await tap(member, 'Selanjutnya')
  await tap(member, 'Pernyataan', 'checkbox')
  await tap(member, 'Ajukan')
  await tap(member, 'Konfirmasi')
  await expect(member.getByText('Formulir Berhasil Diajukan')).toBeVisible()
  await tap(member, 'Tutup')
  await expect(member.getByRole('tab', { name: 'Jelajah' })).toBeVisible()

  const regional = await openAs(browser, 'regional', baseURL)
  await regional.goto('/notification-page')
  await regional.getByText('Permintaan persetujuan keanggotaan DEZE').first().click()
  await expect(regional.getByText('Dewi Anggraini').last()).toBeVisible()
  await tap(regional, 'Setujui')
  await tap(regional, 'Konfirmasi')
  await expect(regional.getByText('Berhasil disetujui')).toBeVisible()

  const national = await openAs(browser, 'atas', baseURL)
  await openProgramme(national)
  await expect(national.getByText('Lihat Detail').first()).toBeVisible()
  await national.getByRole('searchbox').last().fill('Dewi Anggraini')
  await tap(national, 'Cari')
  await national.getByText('Lihat Detail').click()
  await tap(national, 'Setujui')
  await fill(national, 'Input Nomor Atas', 'DZ-7')
  await tap(national, 'Setujui')
  await tap(national, 'Konfirmasi')
  await expect(national.getByText('Berhasil disetujui')).toBeVisible()

  await openProgramme(member)
  await expect(member.getByText('DZ-7')).toBeVisible()
  await tap(member, 'Riwayat')
  for (const step of ['Dibuat oleh Dewi', 'Disetujui Admin Regional oleh Reza', 'Disetujui Admin Nasional oleh Anton'])
    await expect(member.getByText(step)).toBeVisible()
})
