/*
 * Changes settings of an account and checks each result where it takes effect: at the sign-in, on
 * another member's visit, or on the profile itself. Two tests break a request with `page.route`,
 * one after the server has handled it and one before it gets there, and expect different outcomes.
 * `openPage` starts as a given member, while `signIn` goes through the real form where the
 * password itself is in question.
 */
import { type Browser, expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/** Each journey has a member whom no other needs. */
async function openPage(browser: Browser, baseURL: string | undefined, uid: string, address = '/') {
  const page = await openAs(browser, uid, baseURL)
  await page.goto(address)
  return page
}
/**
 * `exact` applies to strings only. A RegExp such as `/^Penghargaan/` finds a button whose name
 * goes on with the current choice.
 */
const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click()
const fill = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text)
/**
 * Loads the sign-in page itself, so it works from wherever the page stands, also right after a
 * failed attempt.
 */
async function signIn(page: Page, email: string, password: string) {
  await page.goto('/sign-in')
  await fill(page, 'Email', email)
  await fill(page, 'Password', password)
  await tap(page, 'Masuk')
}

test('one password works after the connection broke while it was changed', async ({ browser, baseURL }) => {
  const page = await openPage(browser, baseURL, 'korwil', '/change-password-page')
  await fill(page, 'Kata Sandi Lama', 'mervosa1')
  await fill(page, 'Kata Sandi Baru', 'Gantibaru8!')
  await fill(page, 'Konfirmasi Kata Sandi', 'Gantibaru8!')
  // The change arrives, its answer does not.
  const cut = { times: 1 }
  // `route.fetch()` resolves once the server has answered, so the password is already changed when
  // `abort()` cuts the page off. With `times: 1` the next attempt passes through untouched.
  await page.route('**/cloud/change-password', (route) => route.fetch().then(() => route.abort()), cut)
  await tap(page, 'Simpan')
  await expect(page.getByText(/^Koneksi terputus sebelum ada kepastian/)).toBeVisible()
  // The form still holds the old password, which the server no longer has. Repeating the same
  // change must succeed all the same.
  await tap(page, 'Simpan')
  await expect(page.getByText('Kata sandi berhasil diubah')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()

  // The old password has to fail and the new one has to work; either check alone would leave open
  // which of them counts.
  await signIn(page, 'korwil@mervosa.test', 'mervosa1')
  await expect(page.getByText('Email / password Anda salah')).toBeVisible()
  await signIn(page, 'korwil@mervosa.test', 'Gantibaru8!')
  await expect(page.getByRole('tab', { name: 'Jelajah' })).toBeVisible()
})

test('others see what a person shows them, and a refused choice jumps back', async ({ browser, baseURL }) => {
  const page = await openPage(browser, baseURL, 'siap', '/profil-vantrel-privasi-page')
  const chosen = page.getByRole('radio', { checked: true })
  await tap(page, /^Penghargaan/)
  // Unlike the cut in the password test, this one stops the request before it reaches the server.
  // Nothing is saved, so the choice must return to `Semua Orang`.
  await page.route('**/privacyprofile/update', (route) => route.abort(), { times: 1 })
  await page.getByRole('radio', { name: 'Sembunyikan' }).click()
  await expect(page.getByText('Koneksi terputus, silakan coba lagi')).toBeVisible()
  await expect(chosen).toHaveText('Semua Orang')
  await page.getByRole('radio', { name: 'Sembunyikan' }).click()
  await expect(chosen).toHaveText('Sembunyikan')
  await page.goBack()
  // The list behind must show the new choice as well; the `$` makes sure that it stands at the end
  // of the button's text.
  await expect(page.getByRole('button', { name: /^Penghargaan/ })).toHaveText(/Sembunyikan$/)

  const lock = 'Data Ini Bersifat Pribadi'
  const visitor = await openPage(browser, baseURL, 'dewasa', '/profile-page?arg="siap"')
  // One lock, for the one part hidden above. The heading checked next shows that the others stayed
  // open.
  await expect(visitor.getByText(lock)).toHaveCount(1)
  await expect(visitor.getByRole('heading', { name: 'TKU' })).toBeVisible()
})

test('a new name and photo show wherever the person does', async ({ browser, baseURL, request }) => {
  const page = await openPage(browser, baseURL, 'kecil')
  await page.getByRole('tab', { name: 'Profil' }).click()
  await tap(page, 'Pilihan lain')
  await page.getByRole('menuitem', { name: 'Ubah Profil' }).click()
  // The name contains an emoji that the heading expected below lacks: it is dropped on saving, and
  // the spaces on both sides of it remain.
  await fill(page, 'Nama', 'Ketut 🦅 si Penjelajah')
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Tambah gambar')
  await page.getByRole('menuitem', { name: 'Pilih Galeri' }).click()
  const photo = await request.get('/api/files/kta/budi.png')
  await (await chooser).setFiles({ name: 'aku.png', mimeType: 'image/png', buffer: await photo.body() })
  // A `blob:` address is a local preview, shown before anything is saved. After saving, the photo
  // must come from an address with `/unggahan/` instead.
  await expect(page.locator('[src^="blob:"]:visible')).toHaveCount(1)
  await tap(page, 'Simpan')
  await expect(page.getByText('Berhasil merubah data profil')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Ketut  si Penjelajah' })).toBeVisible()
  await expect(page.locator('[src*="/unggahan/"]:visible').first()).toBeVisible()
})

test('an account is deleted only by somebody who knows the birthday', async ({ browser, baseURL }) => {
  const page = await openPage(browser, baseURL, 'menunggu', '/delete-account-page')
  // Takes the dialog from the empty date to the final `Hapus`, so the wrong and the right birthday
  // go through the same steps. The two differ by a single day, 3 and 2 November.
  const enter = async (day: string) => {
    await page.getByRole('combobox', { name: 'Pilih Tanggal' }).click()
    await fill(page, 'Tanggal', day)
    await tap(page, 'OK')
    await tap(page, 'Hapus')
  }
  await tap(page, 'Hapus Akun')
  await enter('2010-11-03')
  await expect(page.getByText('Verifikasi tanggal lahir salah')).toBeVisible()
  await tap(page, 'Batal')
  // Loading the page again makes the second attempt start from nothing, without the message or the
  // date of the first.
  await page.reload()
  await tap(page, 'Hapus Akun')
  await enter('2010-11-02')
  await expect(page.getByRole('button', { name: 'Mulai' })).toBeVisible()
  await signIn(page, 'menunggu@mervosa.test', 'mervosa1')
  // The password is right, so the answer must be that the account is gone and not that the sign-in
  // data are wrong.
  await expect(page.getByText('Mohon maaf akun Anda tidak tersedia')).toBeVisible()
})
