import { type Browser, expect, type Page } from '@playwright/test'
import { acaraAt } from '../sandbox/data/acara'
import { World } from '../sandbox/world'
import { openAs, show } from './app'
import { test } from './settled'

// Both count those who are at the same assembly.
test.describe.configure({ mode: 'serial' })

const tap = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(':visible')).last().click()

const present = (page: Page, count: number) => page.getByLabel(`${count} dari 10000`, { exact: true })

/** At the assembly of the large event, before its attendance. */
async function openAssembly(browser: Browser, uid: string, baseURL?: string) {
  const page = await openAs(browser, uid, baseURL)
  await page.context().grantPermissions(['camera'])
  await page.addInitScript(() => localStorage.setItem('MervosaBox.OpenPopUupGiat', 'true'))
  await page.goto('/giat-vantrel-page?arg=1')
  await tap(page, 'Lihat Jadwal')
  await page.getByRole('button', { name: /^Apel Besar/ }).click()
  await page.getByRole('dialog').getByText('Apel Besar').last().click()
  return page
}

test('one checks in with the card, another with the code that the organisers show', async ({ browser, baseURL }) => {
  const organiser = await openAssembly(browser, 'nasional', baseURL)
  await tap(organiser, 'Presensi')
  await expect(present(organiser, 0)).toBeVisible()
  await show(organiser, '/api/files/kta/dewasa.png')
  await tap(organiser, 'Pindai Kartu')
  await expect(organiser.getByText('Anggota Sudah Presensi (1)')).toBeVisible()
  await tap(organiser, 'Selesai')
  await tap(organiser, 'Tutup')
  await expect(present(organiser, 1)).toBeVisible()
  await expect(organiser.getByRole('checkbox', { name: 'Dewi Anggraini' })).toBeChecked()

  await tap(organiser, 'Buat QR')
  const code = await organiser.locator('img[src*="/qr/"]').getAttribute('src')
  const participant = await openAssembly(browser, 'budi', baseURL)
  await show(participant, `${code}`)
  await tap(participant, 'Presensi')
  await expect(participant.getByText('Presensi Berhasil')).toBeVisible()
})

test('a hundred cards are read on a connection that is cut half-way, and each counts once', async ({
  browser,
  baseURL,
}) => {
  // The camera looks three times a second.
  test.slow()
  const organiser = await openAssembly(browser, 'nasional', baseURL)
  await tap(organiser, 'Presensi')
  await expect(present(organiser, 2)).toBeVisible()
  const counted = ['Budi Santoso', 'Dewi Anggraini']
  const people = acaraAt(new World(), 1).peserta.filter(({ member, nama }) => member && !counted.includes(nama))
  await organiser.evaluate(() => {
    const codes: string[] = []
    class BarcodeDetector {
      detect = async () => codes.splice(0, 1).map((rawValue) => ({ rawValue, format: 'qr_code', boundingBox: {} }))
    }
    Object.assign(window, { codes, BarcodeDetector })
  })
  /** Shows the cards of these people to the camera, one after the other. */
  const read = async (from: number, to: number) => {
    const codes = people.slice(from, to).map(({ member }) => `${member?.id}`)
    await organiser.evaluate((codes) => void (window as unknown as { codes: string[] }).codes.push(...codes), codes)
    await expect(organiser.getByText(`Anggota Sudah Presensi (${to})`)).toBeVisible({ timeout: 40_000 })
  }
  await show(organiser, '/api/files/qr/bukan-kartu.png')
  await tap(organiser, 'Pindai Kartu')
  await read(0, 50)
  await organiser.context().setOffline(true)
  await read(50, 100)
  await tap(organiser, 'Selesai')
  await expect(organiser.getByText('Tidak ada koneksi internet, silahkan coba lagi')).toBeVisible()
  await organiser.context().setOffline(false)
  await tap(organiser, 'Selesai')
  await expect(organiser.getByText('Presensi Disimpan')).toBeVisible()
  await expect(present(organiser, 102)).toBeVisible()
})
