/*
 * Takes a whole course as a learner would, including a wrong answer, a break and a first result
 * that is not yet a pass. `learn` walks through items by heading, looks up the right action in
 * `answers`, and `match` handles the items that pair lines with options. Progress builds up over
 * the test: the percentage, the marks for finished items and the certificate all depend on the
 * items done before, in this order.
 */
import { expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

/**
 * Without `exact`, a string matches any part of a name. Callers pass a RegExp with `^` where the
 * beginning matters.
 */
const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click()

/** What is right in the items of each kind, by the words of the question. */
const answers: Record<string, (page: Page) => Promise<unknown>> = {
  'Temanmu tampak murung': (page) => page.getByRole('radio', { name: /^Menyapanya/ }).click(),
  'Benar atau salah?': async (page) => {
    // A label joins the verdict and the statement, so `Salah: Foto` marks the statement that
    // begins with `Foto` as false.
    for (const line of ['Salah: Foto', 'Benar: Pembina', 'Salah: Hanya']) await page.getByLabel(line).click()
  },
  'Siapa yang bisa': async (page) => {
    for (const name of [/^Pembina/, /^Petugas/, /^Orang tua/]) await page.getByRole('checkbox', { name }).click()
  },
  'Bagaimana sikapmu?': async (page) => {
    // Radios in one group would clear each other, so both can stay chosen only because they answer
    // separate parts of the item.
    for (const name of [/^Menolak/, /^Membela/]) await page.getByRole('radio', { name }).click()
  },
  'Pasangkan kejadian': (page) =>
    match(page, { 'Ada yang terluka': 'Panggil', 'Ada yang diejek': 'Dampingi', 'Ada pesan': 'Simpan' }),
  'Siapa melakukan apa?': (page) => match(page, { Mendengarkan: 'Teman', Menerima: 'Petugas', Memastikan: 'Pembina' }),
  'Lengkapi kalimat': (page) =>
    match(page, { 'Jika seseorang': 'tidak', 'Cerita temanmu': 'orang dewasa', 'Setiap laporan': 'rahasia' }),
  'Orang yang baru': (page) => page.getByRole('radio', { name: /^Tidak mengirim/ }).click(),
  'Aman di dunia maya': async (page) => {
    for (const line of ['Salah: Kata', 'Benar: Akun']) await page.getByLabel(line).click()
  },
  'Data mana': async (page) => {
    for (const name of [/^Alamat/, /^Jadwal/, /^Nomor/]) await page.getByRole('checkbox', { name }).click()
  },
}
/**
 * Each key names a line and each value the beginning of its option. For every pair it opens the
 * line, picks the option and saves, before it goes on to the next.
 */
async function match(page: Page, pairs: Record<string, string>) {
  for (const [line, option] of Object.entries(pairs)) {
    // The line's words follow a comma in the button's name. They enter the pattern unescaped, so
    // keys must not contain characters that are special in a RegExp.
    await tap(page, new RegExp(`, ${line}`))
    await page.getByRole('radio', { name: new RegExp(`^${option}`) }).click()
    await tap(page, 'Simpan Jawaban')
    // Waits until the options are gone. Otherwise the next round could pick a radio that still
    // belongs to the previous line.
    await expect(page.getByRole('radio')).toHaveCount(0)
  }
}

/** Goes through items up to the one with this heading. */
async function learn(page: Page, headings: string[]) {
  for (const heading of headings) {
    // Part of the heading is enough here, but the lookup below needs the very same string as the
    // key in `answers`.
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
    const answer = answers[heading]
    // A heading without an entry is an item with nothing to answer: the call is skipped and one
    // tap leads on. An answered item needs the second tap, `Selanjutnya`, as well.
    await answer?.(page)
    await tap(page, 'Soal berikutnya')
    if (answer) await tap(page, 'Selanjutnya')
  }
}

test('a young member takes a course from the first item to the certificate, in two days', async ({
  browser,
  baseURL,
}) => {
  const page = await openAs(browser, 'baru', baseURL)
  await page.goto('/menu-beranda-sfh-page')
  await tap(page, /^Berani Berkata Tidak/)
  await tap(page, 'Mulai Kursus')
  await tap(page, /^Batas Diri/)
  await tap(page, /^Mengenal/)
  await tap(page, /^Apa itu Safe From Harm/)
  await learn(page, ['Apa itu Safe From Harm?', 'Pesan dari Kak Pembina', 'Kartu Batas Diri', 'Temanmu tampak murung'])
  await learn(page, ['Benar atau salah?', 'Siapa yang bisa', 'Bagaimana sikapmu?'])

  // A wrong answer may be tried again, with all options free.
  await match(page, { 'Ada yang terluka': 'Hapus', 'Ada yang diejek': 'Panggil', 'Ada pesan': 'Simpan' })
  await tap(page, 'Simpan Jawaban')
  await tap(page, 'Ulangi')
  // The right solution gives `Panggil` to `Ada yang terluka`, although the wrong try had used it
  // for `Ada yang diejek`. It can pass only if starting again has released that option.
  await learn(page, ['Pasangkan kejadian'])

  await page.goto('/menu-beranda-sfh-page')
  // The test covers 15 items in all and has finished 8 by now: 8 / 15 is 53.3 percent, shown as
  // 53.
  await expect(page.getByText('53 %')).toBeVisible()
  await page
    .getByRole('button', { name: /^Berani Berkata Tidak/ })
    .first()
    .click()
  await tap(page, 'Mulai Kursus')
  await tap(page, /^Batas Diri/)
  await tap(page, /^Menjaga Diri/)
  // The button's name ends in `selesai` for a finished item, so the progress has survived the
  // fresh load of the page.
  await expect(
    page.getByRole('button', { name: 'Pasangkan kejadian dengan langkah yang tepat, selesai' }),
  ).toBeVisible()
  await tap(page, /^Siapa melakukan apa/)
  await learn(page, ['Siapa melakukan apa?', 'Lengkapi kalimat'])
  // With 10 of the 15 items done, the end of this part must not count as passing the course.
  await expect(page.getByText('Kursus Belum Lulus')).toBeVisible()
  await tap(page, 'Kembali')
  await tap(page, 'Kembali')

  await tap(page, /^Aman di Layar/)
  await tap(page, /^Dunia Maya/)
  await tap(page, /^Jejak digital/)
  await learn(page, ['Jejak digital', 'Orang yang baru', 'Aman di dunia maya', 'Data mana', 'Sebelum menekan'])
  await expect(page.getByText('Selamat! Anda Lulus Kursus')).toBeVisible()
  // The first `Evaluasi` opens the form and the second one, after the rating and the remark, sends
  // it.
  await tap(page, 'Evaluasi')
  await page.getByRole('radio', { name: 'Sangat Baik' }).click()
  await page.getByLabel('Beri Masukan').fill('Kartunya seru')
  await tap(page, 'Evaluasi')
  await tap(page, 'Tutup')
  await tap(page, 'Kembali')
  await expect(page.getByText('Terpenuhi', { exact: true })).toBeVisible()
  await tap(page, 'Kembali')
  await tap(page, 'Keluar')
  // Leaving the course leads back to the overview, which must count the new certificate without a
  // reload.
  await expect(page.getByText('1 Sertifikat')).toBeVisible()
  await tap(page, 'Sertifikat Saya')
  await tap(page, /^Berani Berkata Tidak/)
  await expect(page.getByRole('button', { name: 'Unduh Sertifikat' })).toBeVisible()
})
