// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { cloud, type PushListeners } from '@/platform/cloud/cloud'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { openApp, tap } from './app'
import { openSandbox } from './sandbox'

const signedIn = async (email?: string) => {
  const sandbox = await openSandbox({ email })
  const turn = (switches: Record<string, string>) =>
    sandbox.back.app.request('/sandbox', { method: 'POST', body: new URLSearchParams(switches) })
  return { ...sandbox, turn }
}

it('signs out an account that holds no key', async () => {
  const { back } = await signedIn()
  Object.assign(back.world.accounts[0] ?? {}, { roles: [] })
  openApp('/splash-page')
  await screen.findByText('Mulai')
  await waitFor(() => expect(cloud.user).toBeUndefined())
})

it('lets a person with a bad connection try again, at the start and later', async () => {
  const { turn } = await signedIn()
  await turn({ failure: 'cut' })
  openApp('/splash-page')
  await screen.findByText('Tidak ada koneksi internet, silahkan coba lagi')
  await turn({ failure: 'none' })
  await tap('Coba lagi')
  await screen.findByRole('tab', { name: 'Jelajah' })

  await turn({ failure: 'html' })
  await session().getProfileMe()
  expect(session().profile.error).toContain('terjadi kesalahan')
  expect(cloud.user).toBeDefined()
})

it('shows a push, counts it, and opens what was tapped once', async () => {
  const { requests } = await signedIn()
  let listeners = {} as PushListeners
  vi.spyOn(cloud, 'listenToPushes').mockImplementation((given) => {
    listeners = given
    return () => {}
  })
  const opened = vi.spyOn(Nav, 'to').mockImplementation(async () => {})
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
  await waitFor(() => expect(listeners.onMessage).toBeDefined())
  requests.length = 0

  listeners.onMessage({ title: 'Kabar', body: 'Ada berita', data: { key: '7', type: 'NOTIFICATION_BERITA' } })
  expect(requests).toEqual(['GET general/notification/count?userId=budi'])
  await tap('Kabar\nAda berita')
  expect(opened.mock.calls).toEqual([['/open-notification-page', { key: '7', type: 'NOTIFICATION_BERITA' }]])
  expect(screen.queryByText(/Ada berita/)).toBeNull()

  listeners.onMessage({ data: { key: '8' } })
  expect(document.querySelectorAll('body > button')).toHaveLength(0)
  vi.restoreAllMocks()
})

it('counts the own notifications of a parent, whichever child is open', async () => {
  const { requests } = await signedIn('ortu@mervosa.test')
  Preferences.addUserId('adik')
  openApp('/splash-page')
  await waitFor(() => expect(requests).toContain('GET general/notification/count?userId=ortu'))
})

it('signs out whoever began before the forced sign-out, and only once', async () => {
  // The app remembers remote values for some seconds.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  const { turn } = await signedIn()
  await turn({ logout: '' })
  openApp('/splash-page')
  await screen.findByText('Mulai')
  expect(cloud.user).toBeUndefined()
  await cloud.signIn('budi@mervosa.test', 'pramuka1')
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
  await waitFor(() => expect(session().user?.userId).toBe('budi'))
  expect(cloud.user).toBeDefined()
})
