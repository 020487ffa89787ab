// @vitest-environment jsdom
import { readFileSync } from 'node:fs'
import { runInThisContext } from 'node:vm'
import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { CloudError, cloud } from '@/platform/cloud/cloud'
import { FeedRepository } from '@/posts/services/feed_repository'
import { routes } from '@/routes'
import { expectAnswers } from '@/services/repository/first_answers'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { Preferences } from '@/utils/preferences'
import { fill, openApp, tap } from './app'
import { holdAnswers, openSandbox, quiet } from './sandbox'

it('leads a new person from the splash through the sign-in to the tabs', async () => {
  await openSandbox({ email: '' })
  openApp('/splash-page')
  await tap('Mulai')
  await withPassword()
  await screen.findByRole('tab', { name: 'Jelajah', selected: true })
  expect(Preferences.getUserId()).toBe('budi')
  await waitFor(() => expect(location.pathname).toBe('/index-page'))
})

/**
 * Stands below the first test that calls it, which works because test bodies run only after the
 * whole module has been evaluated.
 */
const withPassword = async () => {
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
}
const withGoogle = async () => {
  await tap('Google')
  await fill('Email Google', 'budi@mervosa.test')
  await tap('Pilih')
}

it.each([
  ['a password', withPassword],
  ['Google', withGoogle],
])('leads from an address by way of the sign-in with %s to its page', async (_, signIn) => {
  await openSandbox({ email: '' })
  openApp('/profile-page', 'dewasa')
  await signIn()
  await screen.findByRole('heading', { name: 'Dewi Anggraini' })
  await screen.findByRole('tab', { name: 'Jelajah', hidden: true })
})

it('opens an address once the session is known, with the tabs below it', async () => {
  await openSandbox()
  openApp('/info-page')
  // The tabs are covered by the opened page, so the role query finds them only with hidden: true.
  // After "Kembali" the same query runs without it and proves that they have come to the front.
  await screen.findByRole('tab', { name: 'Jelajah', hidden: true })
  await tap('Kembali')
  await screen.findByRole('tab', { name: 'Jelajah' })
})

it('asks for a sign-in where an account is needed', async () => {
  await openSandbox({ email: '' })
  openApp('/info-page')
  await screen.findByText('Masuk ke Mervosa Dolvek')
})

it('tries again as long as the cloud or the back end is in trouble', async () => {
  const { back } = await openSandbox()
  // Only the first start fails here. The later ones reach the real cloud.start, so the second
  // trouble has to come from the back end's own switch.
  vi.spyOn(cloud, 'start').mockRejectedValueOnce(new CloudError('network-request-failed'))
  openApp('/splash-page')
  await screen.findByText('Tidak ada koneksi internet, silahkan coba lagi')
  back.switches.failure = 'error'
  await tap('Coba lagi')
  await screen.findByText('Server sedang bermasalah')
  back.switches.failure = 'none'
  await tap('Coba lagi')
  await screen.findByRole('tab', { name: 'Jelajah' })
})

it('begins while too many ask for new tokens, as long as the old ones are good', async () => {
  await openSandbox()
  // Keeps the fetch that is in place before the stub, so that requests other than those for tokens
  // still get their answer. Calling the global inside the stub would call the stub again.
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (!url.includes('firebase-auth')) return answer(url, init)
    return Response.json({ meta: { message: 'Too Many Requests' } }, { status: 429 })
  })
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
})

it('leads who is refused to the sign-in, and then to the page that was asked for', async () => {
  const { back } = await openSandbox()
  const budi = back.world.accountOf('budi')
  // Gives the account another token than the one that the phone signs in with, so the start is
  // refused although the phone still remembers budi.
  Object.assign(budi ?? {}, { signIn: { email: 'budi@mervosa.test', idToken: 'newer' } })
  openApp('/info-page')
  await screen.findByText('Akun tidak dikenal')
  // A refusal has to clear all three together: the cloud's user, the stored id and the stored
  // permissions. What stayed behind would belong to somebody who is not signed in.
  expect([cloud.user, Preferences.getUserId(), Preferences.getAccessPermissions()]).toEqual([undefined, '', []])
  await withPassword()
  await waitFor(() => expect(location.pathname).toBe('/info-page'))
  await waitFor(() => expect(cloud.user?.uid).toBe('budi'))
})

it('asks for the first posts while the session is being renewed, and only once', async () => {
  const { requests } = await openSandbox()
  const letGo = holdAnswers('firebase-auth')
  // Filters anew at each call, since requests keeps growing. The "&" after page=1 keeps pages such
  // as 10 out of the count.
  const feed = () => requests.filter((request) => request.includes('get-feed?page=1&'))
  openApp('/splash-page')
  await waitFor(() => expect(feed()).toHaveLength(1))
  // Up to here the token request had no answer, so the one feed request counted above cannot have
  // waited for the session.
  await letGo()
  await tap('Beranda', 'tab')
  await screen.findAllByRole('article')
  expect(feed()).toHaveLength(1)
})

const Broken = () => {
  throw new Error('broken')
}

it('survives a page that breaks', async () => {
  await openSandbox()
  // React reports the error of a broken component on the console. The mock keeps this expected
  // noise out of the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(routes['/faq-page'], 'module').mockReturnValue(new Remote(async () => ({ default: Broken })))
  openApp('/faq-page')
  await screen.findByRole('button', { name: 'Coba lagi' })
})

const first = ['GET auth/me-v2', 'GET feed/get-feed?page=1&limit=10']

/** A browser opens the page before the code is there. */
const openPage = () =>
  runInThisContext(readFileSync('public/index.html', 'utf8').match(/<script>(.*?)<\/script>/s)?.[1] ?? '')
async function startPhone() {
  const phone = await vi.importActual<typeof import('@/platform/first_requests')>('../src/platform/first_requests.ts')
  globalThis.firstRequests = phone.sendFirstRequests()
}

/** The second start: what is asked for before the code runs, and what happens meanwhile. */
async function openInTwoSteps(before: (sandbox: Sandbox) => void, between = () => {}, send: () => unknown = openPage) {
  const sandbox = await openSandbox()
  const { requests } = sandbox
  openApp('/splash-page')
  await screen.findByRole('searchbox')
  await quiet()
  // Ends what the first start left in memory, so that the second openApp begins anew with only
  // what is stored.
  Controllers.endSession()
  before(sandbox)
  // Empties the array in place, because the function returned below filters this same array. It
  // then sees only the requests of the second start.
  requests.length = 0
  await send()
  expect(requests).toEqual(first)
  // Runs after the requests have gone out and before their answers are handed over. A test can
  // change the stored person or token in this gap.
  between()
  expectAnswers(globalThis.firstRequests ?? [])
  // Returns a function and not a list, so that requests made after this point are counted too.
  return () => requests.filter((request) => first.includes(request))
}
type Sandbox = Awaited<ReturnType<typeof openSandbox>>

it.each([
  ['browser', openPage],
  ['phone', startPhone],
])('opens the tabs with what a %s has asked for ahead, while the session is being renewed', async (_, send) => {
  const asked = await openInTwoSteps(
    () => Preferences.addAccessPermissionName(undefined),
    () => {},
    send,
  )
  const letGo = holdAnswers('firebase-auth')
  openApp('/splash-page')
  await tap('Beranda', 'tab')
  await screen.findAllByRole('article')
  expect(session().roleNames).toEqual([])
  await letGo()
  await waitFor(() => expect(session().roleNames).not.toEqual([]))
  // Still the two requests from before the start, so the app took both answers and asked for
  // neither again.
  expect(asked()).toEqual(first)
})

it('asks again where the page had an expired token', async () => {
  const asked = await openInTwoSteps(({ back }) => back.expireTokens())
  openApp('/splash-page')
  await tap('Beranda', 'tab')
  await screen.findAllByRole('article')
  // Each of the two requests is expected twice, four in all. Both sides are sorted because the
  // order of the repeated ones does not matter.
  await waitFor(() => expect(asked().sort()).toEqual([...first, ...first].sort()))
})

it.each([
  ['of another person', () => Preferences.addUserId('dewasa')],
  ['for another token', () => Preferences.addToken('access/dewasa/1')],
])('takes no answer %s', async (_, change) => {
  const asked = await openInTwoSteps(() => {}, change)
  new FeedRepository().getListFeed({ page: 1, limit: 10 }).catch(() => {})
  // Read without waiting, so the feed request must be on record as soon as getListFeed returns.
  // Two requests from ahead and one new feed request make three.
  expect(asked()).toEqual([...first, first[1]])
})

it('says at the start that the back end rests', async () => {
  // The app remembers remote values for some seconds.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  const { back, remoteValues } = await openSandbox()
  Object.assign(remoteValues, { is_maintenance: 'true' })
  back.switches.failure = 'html'
  openApp('/splash-page')
  await screen.findByText('Dalam Pemeliharaan')
})
