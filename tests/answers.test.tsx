// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { Nav } from '@/utils/navigation'
import { fill, openApp, tap } from './app'
import { holdAnswers, openSandbox } from './sandbox'

/** The back end does what it is asked, but none of its answers to a change arrives. */
function loseAnswers() {
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init: RequestInit = {}) => {
    const response = await answer(url, init)
    if (init.method !== 'GET') throw new TypeError('Failed to fetch')
    return response
  })
}

it('does not take a lost answer for a no: tells what is not known, and brings what holds', async () => {
  const { requests } = await openSandbox()
  openApp('/change-profile-page')
  await fill('Nama', 'Budi Baru')
  loseAnswers()
  await tap('Simpan')
  await screen.findByText('Koneksi terputus. Silakan coba lagi')
  await waitFor(() => expect(session().user?.displayName).toBe('Budi Baru'))
  expect(requests.filter((request) => request.includes('edit-profil'))).toHaveLength(1)
  expect(screen.getByLabelText('Nama')).toHaveProperty('value', 'Budi Baru')
})

it('keeps a follow that has arrived, though nobody said so', async () => {
  const { back } = await openSandbox()
  openApp('/profile-page', 'privat')
  await screen.findByRole('button', { name: 'Ikuti' })
  loseAnswers()
  await tap('Ikuti')
  await waitFor(() => expect(back.world.accountOf('budi')?.following.has('privat')).toBe(true))
  await screen.findAllByText('Penghargaan')
  screen.getByRole('button', { name: 'Batal Ikuti' })
  expect(screen.queryByRole('alert')).toBeNull()
})

it('loses one odd value of the own profile, not the session', async () => {
  await openSandbox()
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const response = await answer(url, init)
    if (!url.includes('auth/me-v2')) return response
    const { data } = await response.json()
    const parentModel = { parentId: 'ortu', listChildUser: 'budi', updated_at: 'kemarin' }
    return Response.json({
      data: { ...data, count_post: 'banyak', saldo: {}, gol_id: '7', gol_darah: 'A', parentModel },
    })
  })
  openApp('/profile-page')
  await screen.findByText('Budi Santoso')
  expect(cloud.user?.uid).toBe('budi')
  expect(session().user).toMatchObject({ count_post: 0, saldo: 0, gol_id: 7, parentModel: { parentId: 'ortu' } })
})

it.each([
  ['closes its page', false, '/index-page'],
  ['leaves the page alone that was opened meanwhile', true, '/faq-page'],
])('%s when a change is saved that nobody waited for', async (_outcome, isLeft, path) => {
  const { requests } = await openSandbox()
  openApp('/change-profile-page')
  await fill('Nama', 'Budi Baru')
  const letGo = holdAnswers('user/edit-profile')
  await tap('Simpan')
  await screen.findByLabelText('Memuat')
  fireEvent.keyDown(document.body, { key: 'Escape' })
  await waitFor(() => expect(screen.queryByLabelText('Memuat')).toBeNull())
  await tap('Simpan')
  if (isLeft) act(() => void Nav.to('/faq-page'))
  await act(letGo)
  await screen.findByText(/berhasil/i)
  expect(location.pathname).toBe(path)
  expect(requests.filter((request) => request.includes('edit-profile'))).toHaveLength(1)
})
