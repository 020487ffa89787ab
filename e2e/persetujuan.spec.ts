import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

const tap = (page: Page, name: string, role: 'button' | 'option' | 'radio' = 'button') =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':visible')).last().click()
async function choose(page: Page, label: string, option: string) {
  await page.getByRole('combobox', { name: label, exact: true }).last().click()
  await tap(page, option, 'option')
}
async function pickPhotoAndDay(page: Page, day: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('Pilih gambar dari galeri Anda').click()
  await tap(page, 'Galeri')
  await (await chooser).setFiles('assets/images/check.png')
  await page.getByRole('combobox', { name: day }).click()
  await tap(page, 'OK')
}
const isSaved = (page: Page) => expect(page.getByText('Data berhasil disimpan')).toBeVisible()

test('a young member asks for three things, and reads how the leader has answered each', async ({
  browser,
  baseURL,
}) => {
  const member = await openAs(browser, 'blokir', baseURL)
  await member.goto('/tambah-penghargaan-kevantrelan-page')
  await pickPhotoAndDay(member, 'Tanggal')
  await choose(member, 'Penghargaan', 'Lencana Teladan')
  await member.getByLabel('Nomor SK').fill('0101')
  await tap(member, 'Simpan')
  await isSaved(member)
  await member.goto('/edit-kegiatan-kursus-page')
  await pickPhotoAndDay(member, 'Tanggal Kegiatan')
  await choose(member, 'Kegiatan / Kursus', 'Jambore Ranting')
  await tap(member, 'Peserta', 'radio')
  await member.getByLabel('Tempat Kegiatan').fill('Pasirluhur')
  await tap(member, 'Simpan')
  await tap(member, 'Ya')
  await isSaved(member)
  await member.goto('/profile-page')
  await member.getByText('Aktivitas Keanggotaan').locator('..').getByRole('button', { name: 'Tambah' }).click()
  await choose(member, 'Pangkalan', 'SMA Karya Bangsa Coblong')
  await choose(member, 'Sebagai / Jabatan', 'Anggota')
  await tap(member, 'Ajukan')
  await tap(member, 'Ya')
  await expect(member.getByText('Pangkalan berhasil diajukan')).toBeVisible()

  const leader = await openAs(browser, 'gudep', baseURL)
  await leader.goto('/notification-page')
  for (const [request, answer, message] of [
    ['Bimo Prakoso meminta persetujuan Penghargaan Lencana Teladan.', 'Setujui', 'Berhasil Setujui Penghargaan'],
    ['Bimo Prakoso meminta persetujuan Kegiatan Kursus Jambore Ranting.', 'Tolak', 'Berhasil Menolak Kegiatan Kursus'],
    ['Permintaan Persetujuan penambahan pangkalan', 'Setujui', 'Pangkalan berhasil disetujui'],
  ] as const) {
    await leader.getByText(request).first().click()
    await tap(leader, answer)
    await tap(leader, 'Konfirmasi')
    await expect(leader.getByText(message)).toBeVisible()
    if (answer === 'Setujui') await tap(leader, 'Tutup')
    await expect(leader.getByRole('button', { name: 'Tolak' })).toHaveCount(0)
    await leader.goBack()
  }
  await expect(leader.getByText(/Jambore Ranting telah ditolak/)).toBeVisible()

  await member.goto('/notification-page')
  await expect(member.getByText(/Lencana Teladan telah disetujui/)).toBeVisible()
  await expect(member.getByText(/Jambore Ranting telah ditolak/)).toBeVisible()
  await expect(member.getByText('Permintaan Persetujuan penambahan pangkalan diterima')).toBeVisible()
})

test('a leader sends a member to a branch, which agrees, and the member finds it in the own history', async ({
  browser,
  baseURL,
}) => {
  const leader = await openAs(browser, 'gudep', baseURL)
  await leader.goto('/data-potensi-page')
  await tap(leader, 'Lewati')
  await leader.getByRole('searchbox').last().fill('Pandu Wicaksono')
  await leader.keyboard.press('Enter')
  await leader.getByRole('button', { name: /^Pandu Wicaksono/ }).click()
  await leader.getByText('Riwayat Mutasi').locator('..').getByRole('button', { name: 'Tambah' }).click()
  await choose(leader, 'Mutasi ke -', 'Kwarcab')
  await choose(leader, 'Kwarda', 'Jawa Barat')
  await choose(leader, 'Kwarcab', 'Kota Bandung')
  await tap(leader, 'Selanjutnya')
  await choose(leader, 'Jabatan / Golongan (Baru)', 'Penegak')
  await leader.getByRole('combobox', { name: 'Tanggal Mutasi' }).click()
  await tap(leader, 'OK')
  await tap(leader, 'Selanjutnya')
  await tap(leader, 'Kirim')
  await tap(leader, 'Konfirmasi')
  await expect(leader.getByText('Data Mutasi Berhasil Dikirim')).toBeVisible()

  const branch = await openAs(browser, 'kwarcab', baseURL)
  await branch.goto('/mutasi-daftar-pengajuan')
  await branch.getByRole('searchbox').last().fill('Pandu Wicaksono')
  await branch.keyboard.press('Enter')
  await branch
    .getByRole('button', { name: /^Pandu Wicaksono/ })
    .last()
    .click()
  await tap(branch, 'Setujui')
  await tap(branch, 'Ya')
  await tap(branch, 'Tutup')
  await branch.goBack()
  await expect(branch.getByRole('img', { name: 'Disetujui' })).toBeVisible()

  const member = await openAs(browser, 'pengikut', baseURL)
  await member.goto('/riwayat-mutasi-page')
  await expect(member.getByText('SMP Mentari Pagi Coblong > Kwarcab Kota Bandung')).toBeVisible()
})

test('an application for the Garuda level keeps its attachments when the connection breaks, and arrives once', async ({
  browser,
  baseURL,
}) => {
  const member = await openAs(browser, 'siap', baseURL)
  await member.goto('/form-pengajuan-garuda-page')
  await member.getByRole('checkbox', { name: /Saya telah membaca/ }).click()
  await tap(member, 'Selanjutnya')
  const attach = async (name: string) => {
    const chooser = member.waitForEvent('filechooser')
    await member.getByText('Pilih dokumen Anda').last().click()
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
    await expect(member.getByText(name).first()).toBeVisible()
  }
  await attach('kemah.pdf')
  await tap(member, 'Selanjutnya')
  for (let number = 1; number < 7; number++) await attach(`karya ${number}.pdf`)
  // The connection breaks before the files have left, and then once they have arrived.
  const upload = /create-pengajuan/
  await member.route(upload, (route) => route.abort())
  const submit = async () => {
    await tap(member, 'Ajukan')
    await tap(member, 'Ya')
  }
  await submit()
  await expect(member.getByText(/Koneksi terputus/)).toBeVisible()
  await member.unroute(upload)
  await member.route(upload, async (route) => {
    await route.fetch()
    await route.abort()
  })
  await submit()
  await expect(member.getByText(/Koneksi terputus/)).toBeVisible()
  await submit()
  await expect(member.getByText('Vantrel Garuda berhasil diajukan')).toBeVisible()

  const leader = await openAs(browser, 'gudep', baseURL)
  await leader.goto('/vantrel-garuda')
  await expect(leader.getByRole('button', { name: /^Satrio Wibisono/ })).toHaveCount(1)
  await leader.getByRole('button', { name: /^Satrio Wibisono/ }).click()
  await tap(leader, 'Lampiran Hasta Karya')
  for (let number = 1; number < 7; number++) await expect(leader.getByText(`karya ${number}.pdf`)).toBeVisible()
})

test('a leader of 400 finds one by name, and scrolls down to the last of them', async ({ browser, baseURL }) => {
  const leader = await openAs(browser, 'besar', baseURL)
  await leader.goto('/data-potensi-page')
  await tap(leader, 'Lewati')
  const search = leader.getByRole('searchbox').last()
  await search.fill('Cantika Rahayu')
  await search.press('Enter')
  const people = leader.getByRole('button', { name: /Lihat Detail$/ })
  await expect(people).toHaveCount(1)

  const pages: number[] = []
  leader.on('request', (request) => {
    const [, page] = /get-list-anggota\?page=(\d+)/.exec(request.url()) ?? []
    if (page) pages.push(Number(page))
  })
  await search.fill('')
  await expect(people.nth(9)).toBeVisible()
  await people.first().hover()
  await expect(async () => {
    await leader.mouse.wheel(0, 1000)
    // A page that is full may not be the last one.
    expect(pages).toHaveLength(41)
  }).toPass({ intervals: [50] })
  expect(new Set(pages).size).toBe(41)
  await expect(people.last()).toBeInViewport()
})
