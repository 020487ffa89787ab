// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Nav } from '@/utils/navigation'
import type { Region } from '../sandbox/world'
import { called, fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'

/** Stands in for the camera: what is typed has been read. */
vi.mock('@/components/scanner/card_scanner', () => ({
  CardScanner: ({ onScanned }: { onScanned: (code: string) => unknown }) => (
    <input aria-label="Kamera" onChange={({ target }) => onScanned(target.value)} />
  ),
}))

/**
 * Gives an empty list where there is no such button, so that the results of two names can be
 * counted together.
 */
const buttons = (name: string) => screen.queryAllByRole('button', { name: called(name) })

it.each([
  ['/uer-like-list', 'Disukai oleh', 'likes'],
  ['/viewers-list', 'Dilihat oleh', 'views'],
] as const)('opens %s, with a button to follow everybody but oneself', async (route, title, list) => {
  const { back } = await openSandbox()
  const [post] = back.world.posts
  // Puts the person signed in, budi, on the list beside one other, so that both cases are on the
  // same page.
  Object.assign(post ?? {}, { [list]: ['budi', 'dewasa'] })
  openApp(route, post?.key)
  await screen.findByText(title)
  await screen.findByText('Dewi Anggraini')
  await screen.findByText('Budi Santoso')
  // Two people are shown but only one button. Either label counts, since it does not matter here
  // whether the other person is followed already.
  await waitFor(() => expect([...buttons('Ikuti'), ...buttons('Batal Ikuti')]).toHaveLength(1))
})

it('asks for 15 people first, then for 10 more at a time, and searches what it was opened with', async () => {
  const { requests } = await openSandbox()
  // Reads the record anew at each call, so that waitFor sees requests that come in later.
  const asked = () => requests.filter((request) => request.includes('search/list-user'))
  openApp('/search-user')
  await waitFor(() =>
    expect(asked().slice(0, 2)).toEqual([
      'GET search/list-user?search=a&page=1&limit=15',
      'GET search/list-user?search=a&page=2&limit=10',
    ]),
  )
  // The word given on opening has to reach both the search field and the search itself, without a
  // tap.
  openApp('/search-user', 'anggraini')
  await screen.findByDisplayValue('anggraini')
  await screen.findAllByText('Dewi Anggraini')
  await fill('Cari', 'tidak ada')
  await tap('Cari')
  await screen.findByText('Tidak ada hasil untuk pencarian "tidak ada"')
})

it.each([
  ['/pengguna-bisu-list', 'Bunyikan', 'muted'],
  ['/pengguna-blok-list', 'Unblock', 'blocked'],
] as const)('releases in %s whom another phone has put there', async (page, release, list) => {
  const { back } = await openSandbox()
  const me = back.world.accountOf('budi')
  me?.[list].clear()
  openApp('/index-page')
  // Waits until the app is up with an empty list. The name added next is then known to the back
  // end alone, as if put there by another phone.
  await screen.findAllByRole('button', { name: called('Ikuti') })
  me?.[list].add('dewasa')
  // Navigation is started outside the testing library's own events, so act has to apply its
  // updates. The void keeps act from being handed a result to wait for.
  act(() => void Nav.to(page))
  await tap(release)
  await tap('Ya')
  // Looks at the account in the world: the name has to be gone there, not just from the page.
  await waitFor(() => expect(me?.[list].size).toBe(0))
  await screen.findByText(/^Tidak ada pengguna/)
})

it('lets parents begin to talk with all adults of the unit, whom it asks for once', async () => {
  const { requests } = await openSandbox({ email: 'ortu@mervosa.test' })
  openApp('/user-chat-list')
  await tap(/^Guntur Wibowo/)
  await screen.findByText('Baik Bu, semoga lekas sembuh')
  // Opening the conversation must not load its messages twice.
  expect(requests.filter((request) => request.includes('list-message'))).toHaveLength(1)
})

it.each([
  ['https://mervosa.test/kta/000000101', 'Postingan'],
  ['Tiara Anjani', 'Jabatan / Golongan'],
  ['kupon makan siang', /KTA yang Anda scan tidak ditemukan/],
  ['https://mervosa.test/kta/', /KTA yang Anda scan tidak ditemukan/],
])('opens whoever has the card %s', async (code, shown) => {
  const { back } = await openSandbox({ email: 'dewasa@mervosa.test' })
  // Only a name from the world finds a member here, whose number is then scanned. The links and
  // the voucher find nobody and are scanned as they stand.
  const member = back.world.members.find(({ nama }) => nama === code)
  openApp('/scan-user')
  fireEvent.change(await screen.findByLabelText('Kamera'), { target: { value: `${member?.id ?? code}` } })
  await screen.findByText(shown)
})

it('takes no member with an account for one without while the back end is in trouble', async () => {
  const { back } = await openSandbox()
  openApp('/scan-user')
  const camera = await screen.findByLabelText('Kamera')
  // Switched on only once the camera is there, so that the page itself opens without trouble and
  // just the lookup fails.
  back.switches.failure = 'error'
  fireEvent.change(camera, { target: { value: '101' } })
  await screen.findByText(/terjadi kesalahan. Mohon coba scan kembali/)
  // Still on the scanning page: a failed lookup must not open the page for members without an
  // account.
  screen.getByText('Scan Teman')
})

it.each([
  ['pangkalan', ['Gudep', 'Kwarran', 'Kwarcab', 'Kwarda']],
  ['kwarcab', ['Kwarcab', 'Kwarda']],
  ['dolvek', []],
])('shows where a member of a %s belongs, and on which board', async (level, labels) => {
  const { back } = await openSandbox()
  const body = back.world.regions.find((region) => region.level === level) as Region
  // In capitals, the name reads the same whether or not a place on the page capitalises it, and
  // the exact match below finds both.
  body.name = body.name.toUpperCase()
  const { id } = back.world.register({ nama: 'Tanpa Akun', body, isPengurus: true })
  openApp('/profile-unregist-page', `${id}`)
  await screen.findByText('Jabatan / Golongan')
  const levels = ['Gudep', 'Kwarran', 'Kwarcab', 'Kwarda']
  // The filter keeps the order of levels, so the labels expected above have to be listed from the
  // smallest unit up.
  expect(levels.filter((label) => screen.queryByText(label))).toEqual(labels)
  // The name stands twice for each kind, also for a dolvek, which shows none of the four labels.
  expect(screen.getAllByText(body.name)).toHaveLength(2)
})
