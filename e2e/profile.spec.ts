/*
 * Checks what a profile shows to its owner, a follower, a stranger, a blocked person and a guest,
 * and that a page turns fully to the next person after a sign-out or a change of child. Where a
 * visitor's relation to the owner matters, `as` sets it over the API before `open` loads the page.
 * That way these tests do not rely on what another one left behind.
 */
import { type APIRequestContext, type Browser, expect, type Page } from '@playwright/test'
import { openAs } from './app'
import { test } from './settled'

async function open(browser: Browser, baseURL: string | undefined, uid: string, address = '/') {
  const page = await openAs(browser, uid, baseURL)
  await page.goto(address)
  return page
}
/**
 * Sends a form to the API without any page. The `userID` header says in whose name it acts, so one
 * request fixture can speak for different people.
 */
const as = (request: APIRequestContext, userID: string, path: string, form: Record<string, string>) =>
  request.post(`/api/user/${path}`, { headers: { Authorization: 'Bearer sandbox', userID }, multipart: form })
const tap = (page: Page, name: string, role: 'button' | 'tab' | 'menuitem' = 'button') =>
  page.getByRole(role, { name, exact: true }).last().click()
/**
 * Expects the sign-in form to be on screen already; it does not navigate there itself.
 */
async function signIn(page: Page, uid: string) {
  await page.getByLabel('Email').fill(`${uid}@mervosa.test`)
  await page.getByLabel('Password').fill('mervosa1')
  await tap(page, 'Masuk')
}

test.describe('a private profile', () => {
  // The argument is a JSON string, so the quotes belong to the value and are encoded with it:
  // `%22privat%22`.
  const address = `/profile-page?arg=${encodeURIComponent('"privat"')}`
  const lock = (page: Page) => page.getByText('Data Ini Bersifat Pribadi')
  const section = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
  // Matches both `Ikuti` and `Batal Ikuti`, so a count of zero means the button is missing in
  // either state.
  const follow = (page: Page) => page.getByRole('button', { name: /^(Batal )?Ikuti$/ })

  test('is open to its owner', async ({ browser, baseURL }) => {
    const page = await open(browser, baseURL, 'privat', address)
    await expect(section(page, 'Aktivitas Keanggotaan')).toBeVisible()
    await expect(section(page, 'Riwayat Aktivitas')).toBeVisible()
    // A count of zero also holds on a page that has not loaded yet. The visible sections above
    // have to come first to give it meaning.
    await expect(lock(page)).toHaveCount(0)
    await expect(follow(page)).toHaveCount(0)
  })

  test('shows a follower all but what is for nobody', async ({ browser, baseURL, request }) => {
    await as(request, 'baru', 'follow', { follow: '1', userKeyFollowers: 'privat' })
    const page = await open(browser, baseURL, 'baru', address)
    await expect(section(page, 'Penghargaan')).toBeVisible()
    // Exactly one lock: a single part stays closed even to followers, while the rest is open.
    await expect(lock(page)).toHaveCount(1)
    await tap(page, 'Postingan', 'tab')
    await expect(page.getByRole('article').first()).toBeVisible()
  })

  test('shows a stranger neither the member nor the posts', async ({ browser, baseURL, request }) => {
    // Clears a follow that may remain from earlier, so that this visitor is a stranger on every
    // run.
    await as(request, 'adik', 'follow', { follow: '0', userKeyFollowers: 'privat' })
    const page = await open(browser, baseURL, 'adik', address)
    await expect(lock(page)).toBeVisible()
    await expect(section(page, 'Penghargaan')).toHaveCount(0)
    await tap(page, 'Postingan', 'tab')
    await expect(lock(page)).toBeVisible()
    await expect(page.getByRole('article')).toHaveCount(0)
  })

  test('is not there for whom its owner has blocked', async ({ browser, baseURL, request }) => {
    // Here the owner acts and the visitor is the one blocked, the other way round from the follow
    // requests above.
    await as(request, 'privat', 'block', { block: '1', userKeyBlock: 'bungsu' })
    const page = await open(browser, baseURL, 'bungsu', address)
    await expect(page.getByText('Pengguna Tidak Tersedia')).toBeVisible()
    await expect(page.getByText('Prita Maharani')).toHaveCount(0)
    // An unblock button would belong to somebody who had done the blocking, which this visitor has
    // not.
    await expect(page.getByRole('button', { name: 'Buka blokir' })).toHaveCount(0)
  })

  test('opens to the guest after a sign-in', async ({ browser, baseURL }) => {
    const page = await open(browser, baseURL, 'tamu', address)
    await signIn(page, 'privat')
    // After signing in, the guest must land on the profile first asked for and see it as its
    // owner.
    await expect(section(page, 'Aktivitas Keanggotaan')).toBeVisible()
  })
})

test('a person signs out, and the next one finds nothing of the last', async ({ browser, baseURL }) => {
  const page = await open(browser, baseURL, 'dewasa')
  await tap(page, 'Profil', 'tab')
  await expect(page.getByRole('heading', { name: 'Dewi Anggraini' })).toBeVisible()
  await tap(page, 'Postingan', 'tab')
  await page.getByRole('button', { name: 'Pilihan lain' }).first().click()
  await tap(page, 'Keluar', 'menuitem')
  await tap(page, 'Mulai')
  await signIn(page, 'baru')
  await tap(page, 'Profil', 'tab')
  await expect(page.getByRole('heading', { name: 'Sari Lestari' })).toBeVisible()
  // The last person left the profile at `Postingan`. The next one must start at the first tab, so
  // the choice of tab may not carry over either.
  await expect(page.getByRole('tab', { name: 'Profil Vantrel', selected: true })).toBeVisible()
  // Counts hidden elements too, so remains of the last person in a covered page would also fail
  // here.
  await expect(page.getByText('Dewi Anggraini')).toHaveCount(0)
})

test('a parent switches to another child and back', async ({ browser, baseURL }) => {
  const page = await open(browser, baseURL, 'ortu')
  // `child` is how the button in the list begins, and `name` is the full heading expected
  // afterwards. It starts and ends at the profile tab, so calls can follow one another.
  const switchTo = async (child: string, name: string) => {
    await tap(page, 'Profil', 'tab')
    await tap(page, 'Pilihan lain')
    await tap(page, 'Ganti KTA', 'menuitem')
    await page.getByRole('button', { name: new RegExp(`^${child}`) }).click()
    await tap(page, 'Profil', 'tab')
    await expect(page.getByRole('heading', { name })).toBeVisible()
  }
  await switchTo('Arif', 'Arif Ramadhan')
  await switchTo('Aisyah', 'Aisyah Ramadhani')
})
