/*
 * Tests the pages of organisations from two sides: an officer changes something, and others who
 * open the same address have to see it. The first test walks from the national page down to one
 * unit, keeps its address and hands it to the officer and then to two others, who must find no
 * buttons for editing. The second does the same for the board and the gallery of a headquarters.
 * People come from openSettled, so that no introduction stands in the way.
 */
import { expect, type Page } from '@playwright/test'
import { GugusType } from '@/constants/type/gugus_type'
import { openAs } from './app'
import { test } from './settled'

/** Some buttons are also called by what they are for, such as "Tambah, Alamat". */
const called = (name: string) => new RegExp(`^${name}(,|$)`)
/**
 * For "Tambah" this accepts "Tambah" and "Tambah, Alamat" but not "Tambah Galeri". The name goes
 * into the pattern as it is, so it must hold no special characters. Hidden buttons are dropped
 * before last() picks one.
 */
const tap = (page: Page, name: string) =>
  page
    .getByRole('button', { name: called(name) })
    .and(page.locator(':visible'))
    .last()
    .click()
const openProfile = async (page: Page) => {
  await tap(page, 'Menu')
  await tap(page, 'Profil Kwartir')
}

/** Somebody who has been shown around the pages of organisations. */
async function openSettled(...[browser, uid, baseURL]: Parameters<typeof openAs>) {
  const page = await openAs(browser, uid, baseURL)
  // This runs at each load before the scripts of the page, so the marks are there when the page
  // looks for them. It runs in the browser and sees nothing of this module, hence the types are
  // passed in.
  await page.addInitScript((types) => {
    for (const type of types) localStorage.setItem(`MervosaBox.OpenPopUpKwartir${type}`, 'true')
  }, Object.values(GugusType))
  return page
}

test('a stranger finds a unit from the national page down, and sees what its officer changes', async ({
  browser,
  baseURL,
}) => {
  const stranger = await openSettled(browser, 'kakak', baseURL)
  await stranger.goto('/page-nasional')
  for (const [tile, body] of [
    ['Kwartir', 'KWARDA JAWA BARAT'],
    ['Kwartir', 'KWARCAB KOTA BANDUNG'],
    ['Kwartir', 'KWARRAN COBLONG'],
    ['Gudep', 'SMP MENTARI PAGI COBLONG'],
  ] as const) {
    // Each round starts on the page that the one before it reached, and goes one level further
    // down.
    await openProfile(stranger)
    await tap(stranger, tile)
    // The search gets the name without its first word: "KWARDA JAWA BARAT" becomes "JAWA BARAT".
    await stranger.getByRole('searchbox').last().fill(body.split(' ').slice(1).join(' '))
    await stranger.getByText(body).last().click()
    // The page of the chosen body must stand before the next round opens its menu.
    await expect(stranger.getByRole('tab', { name: 'Sosial' }).last()).toBeVisible()
  }
  await openProfile(stranger)
  await expect(stranger.getByText('Belum ada alamat')).toBeVisible()
  const address = new URL(stranger.url())

  const officer = await openSettled(browser, 'gudep', baseURL)
  await officer.goto(address.href)
  // The step up to the parent limits the search to this section, as the one for the address has a
  // "Tambah" too.
  const facilities = officer.getByText('Sarana Prasarana').locator('..')
  await facilities.getByRole('button', { name: 'Tambah' }).click()
  await officer.getByLabel('Jenis Sarana Prasarana').fill('Menara Pandang')
  await officer.getByLabel('Jumlah').fill('2')
  await tap(officer, 'Simpan')
  await expect(officer.getByText('Menara Pandang')).toBeVisible()

  await officer.getByText('Alamat', { exact: true }).locator('..').getByRole('button', { name: 'Tambah' }).click()
  await officer.getByRole('textbox', { name: 'Alamat' }).fill('Jl. Dago No. 12')
  await officer.getByRole('combobox', { name: 'Lokasi Gmaps' }).click()
  await officer.getByRole('application', { name: 'Peta' }).click({ position: { x: 120, y: 200 } })
  await tap(officer, 'Simpan')
  await expect(officer.getByText('Berhasil menyimpan lokasi')).toBeVisible()
  await expect(officer.getByText('Jl. Dago No. 12')).toBeVisible()
  // The layer of the pin has the size that the map knows of.
  await expect(officer.getByRole('application', { name: 'Peta' }).locator('svg')).toBeVisible()

  for (const uid of ['kakak', 'kecil']) {
    const other = await openSettled(browser, uid, baseURL)
    await other.goto(address.href)
    await expect(other.getByText('Jl. Dago No. 12')).toBeVisible()
    await expect(other.getByText('Menara Pandang')).toBeVisible()
    // Both texts have been seen by now, so the page is loaded and a count of 0 means that the
    // buttons are withheld.
    for (const name of ['Tambah', 'Edit', 'Pilihan lain']) {
      await expect(other.getByRole('button', { name: called(name) })).toHaveCount(0)
    }
  }
})

test('an officer changes the board of a headquarters and adds a photo, and a stranger sees both', async ({
  browser,
  baseURL,
}) => {
  const officer = await openSettled(browser, 'kwarcab', baseURL)
  // The argument in the address is JSON; the quotes make the id a text and not a number.
  await officer.goto('/profile-kwarcab?arg="53219"')
  await tap(officer, 'Susunan Andalan')
  await tap(officer, 'Tambah')
  await officer.getByLabel('Nomor').fill('7')
  await officer.getByLabel('Jabatan').fill('Andalan Urusan Sejarah')
  await officer.getByLabel('Nama').fill('deden')
  await officer
    .getByRole('button', { name: /^Deden Mulyana/ })
    .first()
    .click()
  await tap(officer, 'Simpan')
  await expect(officer.getByText('Andalan Urusan Sejarah').first()).toBeVisible()

  await officer.goBack()
  await tap(officer, 'Galeri')
  await tap(officer, 'Tambah Galeri')
  // "Galeri" names this field and, further down, the button for the source of the picture, so the
  // role has to tell them apart.
  await officer.getByRole('combobox', { name: 'Galeri' }).click()
  await officer.getByRole('option', { name: 'Foto' }).click()
  await officer.getByLabel('Judul').fill('Latihan membidai')
  await officer.getByLabel('Deskripsi').fill('Pasiennya tertawa terus.')
  await officer.getByRole('combobox', { name: 'Kegiatan' }).click()
  await officer.getByRole('option', { name: 'Kursus Pertolongan Pertama' }).click()
  const chooser = officer.waitForEvent('filechooser')
  await officer.getByText('Pilih gambar dari galeri Anda').click()
  await tap(officer, 'Galeri')
  // The path is taken from the working directory, so the tests have to be started in the folder
  // that holds sandbox.
  await (await chooser).setFiles('sandbox/photos/p3k-1.webp')
  await expect(officer.getByRole('button', { name: /^Hapus gambar/ })).toBeVisible()
  await tap(officer, 'Simpan')
  await expect(officer.getByText('Latihan membidai').first()).toBeVisible()

  const stranger = await openSettled(browser, 'kakak', baseURL)
  await stranger.goto('/profile-kwarcab?arg="53219"')
  await tap(stranger, 'Susunan Andalan')
  await expect(stranger.getByText('Andalan Urusan Sejarah').first()).toBeVisible()
  await stranger.goBack()
  await tap(stranger, 'Galeri')
  const photo = stranger.getByRole('button', { name: /^Latihan membidai/ }).first()
  await expect(photo.locator('img')).toHaveJSProperty('complete', true)
  await photo.click()
  await expect(stranger.getByRole('img', { name: /^1 dari/ })).toBeVisible()
})
