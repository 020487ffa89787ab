import { execFileSync } from 'node:child_process'
import { expect, test } from '@playwright/test'
import { nota } from '../sandbox/data/surat_keluar'
import { args, letterAt, pages } from './pages'
import { bundleOf, type Os, startPhone } from './phone'

const machine = { darwin: 'osx', win32: 'win64' }[process.platform as string] ?? 'linux64'
const compiler = `node_modules/hermes-compiler/hermesc/${machine}-bin/hermesc`

/** As many as one test opens: several phones run side by side. */
const MOST = 50
const people = [...new Set(pages.map(({ uid }) => uid))]
const rounds = people.flatMap((uid) => {
  const own = pages.filter((page) => page.uid === uid)
  const starts = own.flatMap((_, index) => (index % MOST ? [] : index))
  return starts.map((start) => ({ uid, visited: own.slice(start, start + MOST) }))
})

for (const os of ['android', 'ios'] satisfies Os[]) {
  test(`is code that the engine of ${os} reads`, () => {
    execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', test.info().outputPath('code.hbc'), bundleOf(os)])
  })

  for (const { uid, visited } of rounds) {
    test(`opens pages from ${visited[0]?.name} for ${uid} on ${os}`, async ({ baseURL }) => {
      const phone = startPhone(os, baseURL, uid)
      await expect.poll(phone.texts).toContain('Beranda')
      for (const tab of ['Beranda', 'Profil', 'Jelajah']) {
        phone.press(tab)
        await phone.settle()
        expect.soft({ tab, looseTexts: phone.looseTexts() }).toEqual({ tab, looseTexts: [] })
      }
      for (const { name, arg } of visited) {
        phone.open(name, arg)
        await phone.settle()
        expect
          .soft({ name, errors: phone.errors.splice(0), looseTexts: phone.looseTexts() })
          .toEqual({ name, errors: [], looseTexts: [] })
      }
      phone.reject(new Error('nobody waits for this'))
      await expect.poll(() => phone.errors.join()).toContain('nobody waits for this')
    })
  }

  test(`lights up the screen of ${os} while a card is to be scanned`, async ({ baseURL }) => {
    const { press, open, texts, brightness } = startPhone(os, baseURL, 'budi')
    await expect.poll(texts).toContain('Beranda')
    open('/home-vantrel-page')
    await expect.poll(texts).toContain('Transkrip')
    press('Perbesar kode QR')
    await expect.poll(brightness.level).toBe(1)
    press('Tutup')
    await expect.poll(brightness.level).toBe(brightness.set)
  })

  test(`keeps the keyboard of ${os} off what opens while somebody writes`, async ({ baseURL }) => {
    const { press, write, open, texts, settle, keyboard } = startPhone(os, baseURL, 'budi')
    await expect.poll(texts).toContain('Beranda')
    open('/feed-detail-page', args['/feed-detail-page'])
    await expect.poll(texts).toContain('Komentar')
    await settle()
    write('Kirim Komentar')
    press('Pilihan lain')
    await expect.poll(texts).toContain('Laporkan')
    expect(keyboard.isShown()).toBe(false)
    press('Laporkan')
    await expect.poll(texts).not.toContain('Laporkan')

    keyboard.show()
    press('Pilihan lain')
    await expect.poll(() => keyboard.isBelow('Laporkan')).toBe(true)
  })

  test(`gives back what was being written when ${os} has ended the app`, async ({ baseURL }) => {
    const open = async (stored?: Map<string, string>) => {
      const phone = startPhone(os, baseURL, 'budi', stored)
      await expect.poll(phone.texts).toContain('Beranda')
      phone.open('/compose-forum')
      await phone.settle()
      return phone
    }
    const { write, turn, stored } = await open()
    write('Judul', 'Apel pagi')
    turn('background')
    const { texts } = await open(stored)
    await expect.poll(texts).toContain('Isian Anda dari sebelumnya ada di sini lagi')
  })

  test(`takes pictures on ${os} of what any canvas can draw`, async ({ baseURL }) => {
    const { press, open, texts, lastCall } = startPhone(os, baseURL, 'budi')
    await expect.poll(texts).toContain('Beranda')
    open('/post-level-page', args['/post-level-page'])
    await expect.poll(texts).toContain('Pencapaian Baru')
    press('Lihat gambar')
    await expect.poll(texts).toContain('Gambar gagal dibuat, silakan coba lagi')
    const pictures = lastCall('captureRef')?.flatMap(({ name }) => (/Image/.test(name) ? name : []))
    expect(pictures).toEqual(['RCTImageView'])
  })

  test(`lets a lesson on ${os} be heard to its end`, async ({ baseURL }) => {
    const { press, open, texts, lastCall } = startPhone(os, baseURL, 'budi')
    await expect.poll(texts).toContain('Beranda')
    open('/sub-materi-page', { kursusId: 14, modulId: 1401, materiId: 14_010, subMateriId: 1_401_002 })
    await expect.poll(texts).toContain('Pesan dari Kak Pembina')
    expect(lastCall('activate')).toBeUndefined()
    press('Putar')
    await expect.poll(() => lastCall('activate')).toBeDefined()
    expect(lastCall('setAudioModeAsync')).toMatchObject([{ playsInSilentMode: true }])
    press('Hentikan')
    await expect.poll(() => lastCall('deactivate')).toEqual(lastCall('activate'))
  })

  test(`keeps the page of ${os} in place while a row is held`, async ({ baseURL }) => {
    const { hold, open, texts, areScrolled } = startPhone(os, baseURL, 'ka.kwarda')
    await expect.poll(texts).toContain('Beranda')
    open('/detail-nota-page', letterAt('Ka Kwarda', nota))
    await expect.poll(texts).toContain('Sekretaris Kwarda')
    const letGo = hold(/^1\. /)
    await expect.poll(areScrolled).toBe(false)
    letGo()
    await expect.poll(areScrolled).toBe(true)
  })

  test(`says on ${os} that a document cannot be read`, async ({ baseURL }) => {
    const { press, open, texts } = startPhone(os, baseURL, 'nasional')
    await expect.poll(texts).toContain('Beranda')
    open('/realisasi-kegiatan', 1)
    await expect.poll(texts).toContain('Pilih dokumen Anda')
    press(/^Pilih dokumen Anda/)
    await expect.poll(texts).toContain('Dokumen tidak dapat dibuka')
  })
}

test('opens the wallet that a payment page names, or the page in its place', async ({ baseURL }) => {
  const { open, texts, lastCall, webPage } = startPhone('android', baseURL, 'budi')
  await expect.poll(texts).toContain('Beranda')
  open('/payment-page', args['/payment-page'])
  await expect.poll(webPage.address).toContain('tagihan')
  webPage.leave('intent://pay?id=7#Intent;scheme=wallet;package=test.wallet;end')
  await expect.poll(() => lastCall('openURL')).toEqual(['wallet://pay?id=7'])
  webPage.leave('intent://pay#Intent;scheme=missing;S.browser_fallback_url=https%3A%2F%2Fwallet.test%2Fpay;end')
  await expect.poll(() => lastCall('injectJavaScript')).toEqual([expect.stringContaining('"https://wallet.test/pay"')])
})
