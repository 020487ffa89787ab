import { expect, type Page, test } from '@playwright/test'

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

const steps = {
  Kwartir: 'Kwartir',
  Berita: 'Berita',
  Kegiatan: 'Kegiatan',
  'E-Diklat': 'E-Diklat',
  'Semua Fitur': 'Semua',
}

test('a new member is greeted, and shown around also where the screen is small', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 400 })
  await page.goto('/sign-in')
  await page.getByLabel('Email').fill('dewasa@mervosa.test')
  await page.getByLabel('Password').fill('mervosa1')
  await tap(page, 'Masuk')
  const announcement = page.getByRole('img', { name: 'Pengumuman 1' })
  await expect(announcement.first()).toBeVisible()
  // What has only just opened takes no tap yet.
  await expect(async () => {
    await page.mouse.click(160, 10)
    await expect(announcement).toHaveCount(0, { timeout: 700 })
  }).toPass()
  await expect(page.getByText('Aktivitas Harian')).toBeVisible()
  await page.keyboard.press('Escape')

  for (const [title, control] of Object.entries(steps)) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeInViewport({ ratio: 1 })
    await expect(page.getByRole('button', { name: 'Selanjutnya' })).toBeInViewport({ ratio: 1 })
    // Only where it is lit does the control answer.
    const lit = await page.getByText(control, { exact: true }).first().boundingBox()
    await page.mouse.click((lit?.x ?? 0) + 10, (lit?.y ?? 0) + 5)
  }
  await expect(page.getByRole('heading', { name: 'Fitur Eksklusif' })).toBeVisible()
  await tap(page, 'Tutup')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
