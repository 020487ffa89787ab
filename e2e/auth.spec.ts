import { expect, type Page } from '@playwright/test'
import { test } from './settled'

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

/** The newest of those with this name: a page below may have one too. */
const fill = (page: Page, label: string, text: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last().fill(text)

async function pickDay(page: Page, field: string, day: string) {
  await page.getByRole('combobox', { name: field }).last().click()
  await fill(page, 'Tanggal', day)
  await tap(page, 'OK')
}

async function chooseOption(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Profil', exact: true }).click()
  await page.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await page.getByRole('menuitem', { name, exact: true }).click()
}

async function signIn(page: Page, email: string, password = 'mervosa1') {
  await fill(page, 'Email', email)
  await fill(page, 'Password', password)
  await tap(page, 'Masuk')
}

test('a new member registers from a picture of the card and gets in again with a new password', async ({
  page,
  browser,
}) => {
  await page.goto('/')
  await tap(page, 'Mulai')
  await tap(page, 'Daftar')
  await tap(page, 'Sudah')
  await tap(page, 'Setuju & Lanjutkan')
  await tap(page, 'Anggota Vantrel')
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Unggah Kode QR')
  const card = await page.request.get('/api/files/kta/tiara-anjani.png')
  await (await chooser).setFiles({ name: 'kta.png', mimeType: 'image/png', buffer: await card.body() })

  await expect(page.getByText('Hai, Tiara Anjani!')).toBeVisible()
  await pickDay(page, 'Pilih Tanggal Lahir', '2011-08-17')
  await tap(page, 'Verifikasi')
  await tap(page, 'Lanjut dengan Google')
  await fill(page, 'Email Google', 'tiara@gmail.test')
  await tap(page, 'Pilih')
  await fill(page, 'Username', 'tiara anjani!')
  await expect(page.getByLabel('Username')).toHaveValue('@tiaraanjani')
  await fill(page, 'Password', 'Rahasia7!')
  await tap(page, 'Masuk')
  await chooseOption(page, 'Keluar')
  await tap(page, 'Mulai')
  await signIn(page, 'tiara@gmail.test', 'Rahasia7!')
  await expect(page.getByRole('tab', { name: 'Jelajah' })).toBeVisible()
  // Nothing from before the sign-in is left in the browser's history.
  await page.goBack()
  await expect(page).toHaveURL('about:blank')

  const phone = await (await browser.newContext()).newPage()
  await phone.goto('/')
  await tap(phone, 'Mulai')
  await tap(phone, 'Lupa Kata Sandi?')
  await fill(phone, 'Email', 'tiara@gmail.test')
  await tap(phone, 'Kirim Email')
  await expect(phone.getByText('Link reset password telah dikirimkan')).toBeVisible()
  const mailbox = await phone.context().newPage()
  await mailbox.goto('/api/cloud/mailbox')
  await mailbox.getByRole('link', { name: 'tiara@gmail.test' }).click()
  await fill(mailbox, 'Password baru', 'Gantibaru8!')
  await mailbox.getByRole('button').click()
  await expect(mailbox.getByText('Password telah diubah')).toBeVisible()

  await phone.getByRole('button', { name: 'Kembali' }).last().click()
  await signIn(phone, 'tiara@gmail.test', 'Rahasia7!')
  await expect(phone.getByText('Email / password Anda salah')).toBeVisible()
  await fill(phone, 'Password', 'Gantibaru8!')
  await tap(phone, 'Masuk')
  await expect(phone.getByRole('tab', { name: 'Jelajah' })).toBeVisible()
})

test('a parent links a child with the camera, switches to its account and back', async ({ page, context }) => {
  await context.grantPermissions(['camera'])
  // The camera sees the child's card.
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      const card = new Image()
      card.src = '/api/files/kta/bungsu.png'
      await card.decode()
      const canvas = Object.assign(document.createElement('canvas'), { width: card.width, height: card.height })
      setInterval(() => canvas.getContext('2d')?.drawImage(card, 0, 0), 100)
      return canvas.captureStream()
    }
  })
  await page.goto('/sign-in')
  await signIn(page, 'ortu@mervosa.test')
  await chooseOption(page, 'Ganti KTA')
  await tap(page, 'Tambah')
  await pickDay(page, 'Tanggal Lahir', '2016-04-30')
  await tap(page, 'Lanjutkan')
  await expect(page.getByText('Beralih ke Adit Ramadhan')).toBeVisible()

  await chooseOption(page, 'Ganti KTA')
  await page.getByRole('button', { name: /^Aisyah/ }).click()
  await expect(page.getByText('Beralih ke @adik')).toBeVisible()
})

test('the guest looks around and is asked to sign in where an account is needed', async ({ page }) => {
  await page.goto('/')
  await tap(page, 'Yuk, Jelajahi Fitur Mervosa Dolvek')
  await expect(page.getByRole('tab', { name: 'Jelajah', selected: true })).toBeVisible()
  await page.getByRole('tab', { name: 'Pesan' }).click()
  await expect(page.getByText('Masuk ke Mervosa Dolvek')).toBeVisible()
})
