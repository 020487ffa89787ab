// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { type CloudAccount, CloudError, cloud, type PushListeners } from '@/platform/cloud/cloud'
import { startAnew } from '@/platform/other_windows'
import { PushTopics } from '@/services/push_topics'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { pause } from '@/utils/utility'
import { fill, openApp, tap } from './app'
import { loseAnswers, openSandbox, quiet, signInAs } from './sandbox'

vi.mock('@/platform/html_input', () => import('./writing'))
// The rest of the module stays real. Only startAnew is replaced, so that the last step of a
// window's restart can be observed.
vi.mock('@/platform/other_windows', async (load) => ({ ...(await load<object>()), startAnew: vi.fn() }))

const signedIn = async (email?: string) => {
  const sandbox = await openSandbox({ email })
  // Speaks to the back end's app directly, so a switch still arrives while the connection is cut
  // and can mend it.
  const turn = (switches: Record<string, string>) =>
    sandbox.back.app.request('/sandbox', { method: 'POST', body: new URLSearchParams(switches) })
  return { ...sandbox, turn }
}

it('signs out an account that holds no key, and says why', async () => {
  const { back } = await signedIn()
  // The roles are taken away after the sign-in, so the app finds out only when it starts.
  Object.assign(back.world.accounts[0] ?? {}, { roles: [] })
  openApp('/splash-page')
  await screen.findByText('Akun Anda belum memiliki hak akses, silakan hubungi Pusat Bantuan')
  await screen.findByText('Mulai')
  await waitFor(() => expect(cloud.user).toBeUndefined())
})

it('lets a person with a bad connection try again, at the start and later', async () => {
  const { turn } = await signedIn()
  // Cut before the app opens, so the very first requests fail. The sign-in must survive this for
  // the second try to work.
  await turn({ failure: 'cut' })
  openApp('/splash-page')
  await screen.findByText('Tidak ada koneksi internet, silahkan coba lagi')
  await turn({ failure: 'none' })
  await tap('Coba lagi')
  await screen.findByRole('tab', { name: 'Jelajah' })

  // Now the failure comes in the middle of a running session. It ends up in the profile's error
  // and does not sign the person out.
  await turn({ failure: 'html' })
  await session().getProfileMe()
  expect(session().profile.error).toContain('Terjadi kesalahan')
  expect(cloud.user).toBeDefined()
})

const answerProfile = (status: number, body: unknown) => {
  // Keeps the fetch in use so far, so that requests other than the one for the profile still reach
  // the sandbox.
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.includes('auth/me-v2') ? Response.json(body, { status }) : fetch(url, init),
  )
}

// A profile of the wrong shape or a 404 says nothing against the account. Only the 403 ends the
// session, with the back end's own message.
it.each([
  ['stays', 200, { data: 'Budi' }],
  ['stays', 404, {}],
  ['goes', 403, { meta: { message: 'Akun Anda diblokir' } }],
])('%s signed in when the own profile is answered with %i %j', async (outcome, status, body) => {
  await signedIn()
  answerProfile(status, body)
  openApp('/index-page')
  if (outcome === 'goes') await screen.findByText('Akun Anda diblokir')
  else await waitFor(() => expect(session().profile.error).not.toBe(''))
  expect(!!cloud.user).toBe(outcome === 'stays')
})

it('lets go of the push topics of whoever has left, also later', async () => {
  await signedIn()
  const topics = () => JSON.parse(localStorage.getItem('sandbox.topics') ?? '[]')
  answerProfile(200, { data: { userId: 'budi', topics_kegiatan: ['giat-7', 'a/b'] } })
  openApp('/index-page')
  // The user's id comes first, then the general topics, then those of the profile. The topic 'a/b'
  // is left out of the expected list.
  await waitFor(() => expect(topics()).toEqual(['budi', 'berita', 'bukusaku', 'bukupanduan', 'elearning', 'giat-7']))
  const taken = vi.spyOn(cloud, 'subscribe')
  await session().getProfileMe()
  // The same profile again brings no new topics, so nothing may be subscribed twice.
  expect(taken).not.toHaveBeenCalled()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Leaving the topics fails, yet the sign-out has to finish. The subscription to giat-7 is then
  // still there, and isForUs has to turn its pushes away.
  const offline = vi.spyOn(cloud, 'unsubscribe').mockRejectedValue(new CloudError('network-request-failed'))
  await session().logoutCallback()
  expect([cloud.user, Preferences.getToken(), Preferences.getAccessPermissions()]).toEqual([undefined, 'sandbox', []])
  expect(PushTopics.isForUs('giat-7')).toBe(false)
  expect(topics()).toContain('giat-7')

  // With the connection back, the next start has to catch up on leaving the topics, although
  // nobody is signed in any more.
  offline.mockRestore()
  openApp('/splash-page')
  await screen.findByText('Mulai')
  await waitFor(() => expect(topics()).toEqual([]))
})

it('lets go of a topic only after the wish for it, whose answer may be lost', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const arrived: string[] = []
  let arrive = () => {}
  vi.spyOn(cloud, 'subscribe').mockImplementation(
    () =>
      new Promise((_, lose) => {
        // The wish takes effect, but its sender sees only an error. This is why an error must not
        // be taken to mean that nothing was subscribed.
        arrive = () => {
          arrived.push('taken')
          lose(new CloudError('network-request-failed'))
        }
      }),
  )
  vi.spyOn(cloud, 'unsubscribe').mockImplementation(async () => void arrived.push('left'))
  PushTopics.keep(['budi'])
  await pause(0)
  // The wish to leave comes while the first one is still open. Sent at once, it could arrive
  // before the subscription, which would then remain.
  PushTopics.keep([])
  await pause(0)
  arrive()
  await waitFor(() => expect(arrived).toEqual(['taken', 'left']))
  vi.restoreAllMocks()
})

it.each([
  ['/keamanan-page', 'Keamanan'],
  // Visitors may open it, too.
  ['/forum', 'Forum'],
] as const)('leads back to where the session ended, such as %s, but nobody else', async (page, heading) => {
  const { back } = await signedIn()
  const refuse = async (uid: string) => {
    // A start that is still under way would bring new tokens.
    await quiet()
    // Every way to a new session is closed: the back end expects another id token, and both stored
    // tokens are replaced by ones it does not take.
    Object.assign(back.world.accountOf(uid) ?? {}, {
      signIn: { email: `${uid}@mervosa.test`, idToken: `${Math.random()}` },
    })
    Preferences.addToken('expired')
    Preferences.addRefreshToken('unknown')
  }
  const signIn = async (uid: string) => {
    await fill('Email', `${uid}@mervosa.test`)
    await fill('Password', 'mervosa1')
    await tap('Masuk')
  }
  openApp(page)
  await screen.findByRole('heading', { name: heading })
  // First budi returns and lands on the page left behind. Then budi's session ends again, but
  // dewasa signs in and must land on the start page instead.
  for (const [uid, next, path] of [
    ['budi', 'budi', page],
    ['budi', 'dewasa', '/index-page'],
  ] as const) {
    await refuse(uid)
    // Not awaited, since this request merely runs into the refusal. The message on the screen is
    // what the test waits for.
    session().getProfileMe()
    await screen.findByText('Akun tidak dikenal')
    await signIn(next)
    await waitFor(() => expect(location.pathname).toBe(path))
    await waitFor(() => expect(session().user?.userId).toBe(next))
  }
})

it.each([
  { what: 'the post that was on its way', page: '/tweet-compose', label: 'Apa yang ingin Anda posting?' },
  { what: 'a new thread', page: '/compose-forum', label: 'Judul' },
  { what: 'a change of one', page: '/compose-forum', label: 'Judul', isEdit: true },
] as const)('still has $what when the session has ended, for its writer alone', async ({ page, label, ...rest }) => {
  const { back } = await signedIn()
  const thread = back.world.posts.find(({ tweetType }) => tweetType === 'thread_forum')
  // Changes the author at the back end, so that the same thread can be opened for editing by one
  // person after the other.
  const writtenBy = (uid: string) => Object.assign(thread ?? {}, { author: back.world.accountOf(uid) })
  writtenBy('budi')
  const open = () => openApp(page, 'isEdit' in rest ? thread?.key : undefined)
  const breakOff = async (next: string) => {
    Preferences.addToken('expired')
    Preferences.addRefreshToken('unknown')
    // Without this the app could fetch a valid id token and carry on without asking for a new
    // sign-in.
    vi.spyOn(cloud.user ?? ({} as CloudAccount), 'idToken').mockResolvedValue('unknown')
    // The post itself is the request that gets refused. The other pages send nothing yet, so the
    // profile request has to hit the end of the session.
    if (page === '/tweet-compose') await tap('Posting')
    else session().getProfileMe()
    await fill('Email', `${next}@mervosa.test`)
    await fill('Password', 'mervosa1')
    await tap('Masuk')
  }
  open()
  await fill(label, 'Selamat pagi')
  await breakOff('budi')
  expect(await screen.findByDisplayValue('Selamat pagi')).toBeDefined()
  // The text must also outlast the requests that follow the sign-in, so it is looked up again once
  // they are over.
  await quiet()
  screen.getByDisplayValue('Selamat pagi')
  // What was refused for its old token has not been sent.
  expect(screen.queryByText(/Periksa dulu/)).toBeNull()

  await breakOff('dewasa')
  await waitFor(() => expect(session().user?.userId).toBe('dewasa'))
  // The thread now belongs to dewasa, who may edit it. An empty field is thus due to the draft
  // being kept for its writer.
  writtenBy('dewasa')
  open()
  await screen.findByLabelText(label)
  expect(screen.queryByDisplayValue('Selamat pagi')).toBeNull()
})

it('sends nothing for the other child when another phone has turned to that one', async () => {
  const { back } = await signedIn('ortu@mervosa.test')
  const { parent } = back.world.accountOf('ortu') ?? {}
  const turnTo = async (active: string) => {
    // The change is made at the back end alone, as another phone would do it. The app learns of it
    // when its page becomes visible again.
    Object.assign(parent ?? {}, { active })
    fireEvent(document, new Event('visibilitychange'))
    // Only the start page may be left open, since the pages beneath belonged to the other child.
    await waitFor(() => expect(Nav.opened().map(({ name }) => name)).toEqual(['/index-page']))
    await waitFor(() => expect(session().user?.userId).toBe(active))
  }
  openApp('/tambah-riwayat-tugas-page')
  await fill('Tugas', 'Membantu panitia')
  await turnTo('kakak')
  Nav.to('/tambah-riwayat-tugas-page')
  expect(await screen.findByLabelText('Tugas')).toHaveProperty('value', '')
  await turnTo('adik')
  Nav.to('/tambah-riwayat-tugas-page')
  // The draft was put aside, not thrown away. It returns once the child it was written for is
  // active again.
  expect(await screen.findByLabelText('Tugas')).toHaveProperty('value', 'Membantu panitia')
})

it('starts anew when another window has signed somebody else in', async () => {
  await signedIn()
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
  // Browsers send a storage event only to the other windows, so the test has to send it by itself.
  // Of the two keys, only SessionOf means a change of person.
  const hear = (key: string) => window.dispatchEvent(new StorageEvent('storage', { key }))
  hear('MervosaBox.TypeUser')
  expect(startAnew).not.toHaveBeenCalled()
  hear('MervosaBox.SessionOf')
  expect(startAnew).toHaveBeenCalled()
})

it('shows a push, counts it, and opens what was tapped once', async () => {
  const { requests } = await signedIn()
  let listeners = {} as PushListeners
  // Catches the listeners that the app hands over, so that the test can deliver pushes itself.
  vi.spyOn(cloud, 'listenToPushes').mockImplementation((given) => {
    listeners = given
    return () => {}
  })
  const opened = vi.spyOn(Nav, 'toLinked').mockImplementation(() => {})
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
  await waitFor(() => expect(listeners.onMessage).toBeDefined())
  // Drops the requests of the start, so that the list shows only what the push sets off.
  requests.length = 0

  listeners.onMessage({ title: 'Kabar', body: 'Ada berita', data: { key: '7', type: 'NOTIFICATION_BERITA' } })
  // Checked without waiting: the new count has to be requested while the push is being handled.
  expect(requests).toEqual(['GET general/notification/count?userId=budi'])
  await tap('Kabar\nAda berita')
  await waitFor(() => expect(opened).toHaveBeenCalled())
  // One tap opens one page, with the push's type and key as its argument, and the banner is gone
  // afterwards.
  expect(opened.mock.calls).toEqual([
    [{ name: '/open-notification-page', arg: { key: '7', type: 'NOTIFICATION_BERITA' } }],
  ])
  expect(screen.queryByText(/Ada berita/)).toBeNull()

  // A push without title and text shows no banner, and neither does one for the topic of somebody
  // else.
  listeners.onMessage({ data: { key: '8' } })
  listeners.onMessage({ title: 'Untuk orang lain', data: {}, topic: 'dewasa' })
  expect(document.querySelectorAll('body > button')).toHaveLength(0)
  vi.restoreAllMocks()
})

it('counts the own notifications of a parent, whichever child is open', async () => {
  const { requests } = await signedIn('ortu@mervosa.test')
  // The child's id is the stored one, yet the count has to ask for the parent's.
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
  await screen.findByText('Sesi Anda telah berakhir, silakan masuk lagi')
  await screen.findByText('Mulai')
  expect(cloud.user).toBeUndefined()
  // Signs in after the forced sign-out. The same one still stands at the back end, but must not
  // end this newer session.
  await signInAs('budi@mervosa.test')
  openApp('/splash-page')
  await screen.findByRole('tab', { name: 'Jelajah' })
  await waitFor(() => expect(session().user?.userId).toBe('budi'))
  expect(cloud.user).toBeDefined()
})

it('keeps whoever signed in while nobody could say which forced sign-out was the last', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  const { turn } = await signedIn('')
  await turn({ logout: '' })
  // Requests for the remote values get no answer during the sign-in, so the app cannot yet tell
  // which forced sign-out came last.
  const answerAgain = loseAnswers('remote-values')
  openApp('/sign-in')
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah' })
  await quiet()
  answerAgain()
  openApp('/splash-page')
  // Waits until the value has been learned and noted. Only then does it mean something that the
  // person is still signed in.
  await waitFor(() => expect(Preferences.getForceLogout()).toBe('2'))
  expect(cloud.user).toBeDefined()
})
