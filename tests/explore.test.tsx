// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { called, openApp, tap } from './app'
import { breakDown, holdAnswers, openSandbox, quiet, signInAs } from './sandbox'

const page = () => window.location.pathname

it.each([
  { uid: 'budi', offered: ['Karya Bakti', 'Presensi'], hidden: ['Kelola Anggota'] },
  { uid: 'dewasa', offered: ['Karya Bakti'], hidden: ['Presensi'] },
  { uid: 'gudep', role: 'Admin Aplikasi', offered: ['Presensi', 'Kelola Anggota'], hidden: ['Karya Bakti'] },
])('offers $uid the features of the roles and keys', async ({ uid, role, offered, hidden }) => {
  const { back } = await openSandbox({ email: '' })
  // Happens before the sign-in, so the app meets the changed roles from the start. The first role
  // is left alone, and without `role` in the row the names stay as they are.
  for (const own of back.world.accountOf(uid)?.roles.slice(1) ?? []) own.name = role ?? own.name
  await signInAs(`${uid}@mervosa.test`)
  openApp('/index-page')
  await tap('Semua')
  // Looks only inside the dialog, since the home page behind it may show the same titles.
  const menu = within(await screen.findByRole('dialog'))
  for (const title of offered) menu.getByText(title)
  for (const title of hidden) expect(menu.queryByText(title)).toBeNull()
})

it('opens a feature from a menu, and leads back', async () => {
  await openSandbox()
  openApp('/index-page')
  await tap('Kwartir')
  fireEvent.click(await screen.findByText('Gugus Depan'))
  await waitFor(() => expect(page()).toBe('/gudep-pangkalan-list'))
  await tap('Kembali')
  await waitFor(() => expect(page()).toBe('/index-page'))
  // A quick double tap opens one page.
  const news = screen.getByRole('button', { name: 'Berita' })
  // Both clicks come before the page has had time to change. Only the home page and one news page
  // may be open afterwards.
  fireEvent.click(news)
  fireEvent.click(news)
  await screen.findByText('Saka & Sako')
  expect(Nav.opened()).toHaveLength(2)
})

it.each([
  ['opens', () => {}, '/agreement-atas'],
  ['stops waiting for', LoadingUtils.leave, '/index-page'],
  ['has gone on before', () => void Nav.to('/berita-page'), '/berita-page'],
])('leaves a person where they are who %s what a page needs', async (_, goOn, wanted) => {
  await openSandbox()
  openApp('/index-page')
  await tap('Semua')
  // Lets the requests of the home page finish first, so that the answer held next is the one the
  // feature waits for.
  await quiet()
  const answer = holdAnswers('auth/me')
  fireEvent.click(await screen.findByText(/^Rodirirozir/))
  await quiet()
  // Runs while the answer is still held. If the person has given up waiting or gone elsewhere by
  // then, the late answer must not move them; only the first row ends on the page that was asked
  // for.
  goOn()
  await answer()
  // Gives a late change of page the time to happen, as the check could otherwise pass too early.
  await quiet()
  await waitFor(() => expect(page()).toBe(wanted))
})

it('takes a follow back that the back end refuses', async () => {
  const { back } = await openSandbox()
  openApp('/index-page')
  await screen.findAllByRole('button', { name: called('Ikuti') })
  await breakDown(back)
  await tap('Ikuti')
  // Read without waiting: the button has to change at the tap, before the refusal arrives and
  // turns it back.
  screen.getByRole('button', { name: called('Batal Ikuti') })
  await screen.findByText('Server sedang bermasalah')
  expect(screen.queryByRole('button', { name: called('Batal Ikuti') })).toBeNull()
  back.switches.failure = 'none'
  await tap('Ikuti')
  await waitFor(() => expect(back.world.accountOf('budi')?.following.size).toBeGreaterThan(0))
  screen.getByRole('button', { name: called('Batal Ikuti') })
})

it('shows the other sections while one has failed, until that one is tried again', async () => {
  await openSandbox()
  const answer = fetch
  // Only the request for the sponsors fails, and with HTML in place of JSON, as a gateway would
  // answer. The working fetch returns before 'Coba lagi' is tapped.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.includes('sponsor') ? new Response('<h1>502</h1>', { status: 502 }) : answer(url, init),
  )
  openApp('/index-page')
  await screen.findAllByRole('button', { name: called('Ikuti') })
  vi.stubGlobal('fetch', answer)
  await tap('Coba lagi')
  await screen.findAllByText('Masuk')
  expect(screen.queryByText('Coba lagi')).toBeNull()
})

it('searches in what is chosen, with the page of that feature below the results', async () => {
  await openSandbox()
  openApp('/index-page')
  await tap('Cari di Pengguna')
  await tap('E-Learning', 'menuitem')
  const field = await screen.findByRole('searchbox')
  fireEvent.change(field, { target: { value: 'tali' } })
  fireEvent.keyDown(field, { key: 'Enter' })
  // The argument stands in the address as JSON, which is why the word is wrapped in encoded
  // quotes.
  await waitFor(() => expect(window.location.search).toBe('?arg=%22tali%22'))
  expect(page()).toBe('/search-elearning-page')
  await tap('Kembali')
  // Back leads to the page of the feature, although the search began on the home page. The search
  // field has been emptied as well.
  await waitFor(() => expect(page()).toBe('/e-learning-page'))
  expect(field).toHaveProperty('value', '')
})

it('opens each kind of headline where it belongs', async () => {
  await openSandbox()
  // Keeps jsdom from being asked for a real window. The first headline opens outside the app, so
  // the page must stay the same, while the second opens a page within it.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  openApp('/index-page')
  await tap('Perlengkapan kemah untuk regu')
  expect(open).toHaveBeenCalledOnce()
  expect(page()).toBe('/index-page')
  await tap('Buletin Vantrel: kisah dari pulau terluar')
  expect(page()).toBe('/detail-e-buletin-page')
  await screen.findByText(/^Edisi ini mengunjungi unit/)
})
