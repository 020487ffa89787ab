// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { openApp, tap } from './app'
import { pullDown } from './pull_down'
import { loseAnswers, openSandbox, quiet } from './sandbox'

// Vitest hoists this above the imports, so the photos are already replaced when the sandbox first
// loads them.
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

/**
 * Points at which each level is the current one; 999 is the very last point of Scout Warrior.
 */
const POIN = { 'Scout Warrior': 999, 'Scout Hero': 1850, 'Scout Legend': 20_000 }
/**
 * Sets the points in the sandbox world before a page is opened, so the first answer already
 * carries them. The account handed back is the live one: a test that changes it changes what the
 * back end answers next.
 */
async function openAt(poin: number) {
  const sandbox = await openSandbox()
  const budi = sandbox.back.world.accountOf('budi')
  if (!budi) throw new Error('Budi is missing')
  budi.poin = poin
  return { ...sandbox, budi }
}

// Scout Hero ends at 4999 points, so 1850 leaves 4999 - 1850 = 3149. At 999 nothing is left, yet
// the level is still Scout Warrior. The highest level has no next one and gets words without a
// number.
it.each([
  [POIN['Scout Warrior'], '0 poin lagi menuju Scout Warrior', 'Level Baru !'],
  [
    POIN['Scout Hero'],
    '3149 poin lagi menuju Scout Hero',
    '3149 poin lagi untuk mencapai Scout Hero, terus tambah poinmu!',
  ],
  [POIN['Scout Legend'], 'Pertahankan pencapaian Scout Legend Anda dan terus kumpulkan poin', 'Level Baru !'],
])('tells at %i points how far the next level is', async (poin, hint, opened) => {
  await openAt(poin)
  openApp('/level-avticity-dashboard-page')
  await screen.findByText(hint)
  await tap(/^Progres Level/)
  await screen.findByText(opened)
})

// No points count as 0, which leaves the full 999. More points than the maximum would give 999 -
// 1059 = -60, which must be shown as 0.
it.each([
  [null, '999 poin lagi menuju Scout Warrior'],
  [1059, '0 poin lagi menuju Scout Warrior'],
])('reads %s points as a back end may give them', async (poin, hint) => {
  await openSandbox()
  const data = { poin, max_poin: 999, tingkat_level: 'Scout Warrior' }
  loseAnswers('progress-level', () => Response.json({ data }))
  openApp('/level-avticity-dashboard-page')
  await screen.findByText(hint)
})

it('asks for each ranking anew when the board is opened again, and for that of the dashboard when it is pulled down', async () => {
  const { requests, back } = await openSandbox()
  openApp('/level-avticity-dashboard-page')
  // The second round is the real check: an answer kept from the first would leave the count at 1.
  for (const times of [1, 2]) {
    await tap('Papan Peringkat')
    await tap('Gudep', 'tab')
    await waitFor(() => expect(requests.filter((path) => path.endsWith('get_by=gudep')).length).toBe(times))
    await tap('Kembali')
    await waitFor(() => expect(location.pathname).toBe('/level-avticity-dashboard-page'))
  }
  await quiet()
  // The change is made while the dashboard is already open, so the new name can only appear if
  // pulling down asks for the ranking again.
  Object.assign(back.world.accountOf('budi') ?? {}, { displayName: 'Budi Juara', poin: 1_000_000 })
  pullDown(screen.getByText('Peringkat Minggu Ini'))
  await screen.findByText('Budi Juara')
})

it('reaches no level of which the back end tells no bounds', async () => {
  const { back } = await openAt(POIN['Scout Hero'])
  openApp('/detail-level-progress-page')
  await screen.findByText('Anda telah mencapai Scout Warrior')
  await tap('Scout Hero', 'tab')
  // The year is matched as a pattern because it depends on the day the test runs.
  await screen.findByText(/^Dapatkan 3149 poin lagi paling lambat 31 Des \d{4} untuk mencapai level Scout Hero$/)
  expect(screen.queryByRole('button', { name: 'Bagikan' })).toBeNull()
  // With no bounds to go by, the page must offer another try and must not claim that a level was
  // reached.
  back.switches.failure = 'error'
  openApp('/detail-level-progress-page')
  await screen.findByRole('button', { name: 'Coba lagi' })
  expect(document.body.textContent).not.toContain('Anda telah')
})

it('shows what today has earned, and where it puts the member in the unit', async () => {
  const { budi, requests } = await openAt(POIN['Scout Hero'])
  budi.activeOn = {}
  openApp('/index-page')
  openApp('/papan-peringkat-level-activity')
  await screen.findByText('Akun Anda belum masuk 100 besar')
  await tap('Gudep', 'tab')
  await screen.findByRole('button', { name: 'Peringkat Anda' })
  await screen.findByText('Budi Santoso')
  expect(requests).toContain('GET user-level/list-peringkat?get_by=gudep')
})

it('opens only the badges that are reached', async () => {
  await openAt(POIN['Scout Hero'])
  openApp('/pencapaian-page-leveling')
  await screen.findByText('Pencapaian belum diraih')
  // This absence means something only because the line above has waited for the badges to be
  // shown.
  expect(screen.queryByRole('button', { name: /Kutu Buku/ })).toBeNull()
  fireEvent.click(await screen.findByRole('button', { name: /Rajin Hadir/ }))
  const card = within(await screen.findByRole('dialog'))
  card.getByText('Selamat! Anda telah berhasil membuka aplikasi pada 7 hari di aplikasi Mervosa Dolvek.')
  fireEvent.click(card.getByRole('button', { name: 'Tutup' }))
  await waitFor(() => expect(screen.queryByText('Pencapaian Baru')).toBeNull())
})
