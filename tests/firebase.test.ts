// @vitest-environment jsdom
import { deleteApp, getApps } from 'firebase/app'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Cloud } from '@/platform/cloud/cloud'

// Node would get a build of its own, without the parts for browsers.
vi.mock('firebase/auth', () => import('../node_modules/@firebase/auth/dist/esm/index.js'))

/**
 * Within this file the name hides the global Request. The locale is null where the header was not
 * sent.
 */
type Request = { path: string; body: Record<string, string>; locale: string | null }

/** What Firebase answers by HTTP; a text is the code of a refusal. */
const answers: Record<string, (body: Record<string, string>) => object | string> = {
  'accounts:signInWithPassword': ({ email = '', password }) =>
    password === 'benar'
      ? { localId: email, email, idToken: `id/${email}`, refreshToken: 'r', expiresIn: '3600' }
      : (password ?? ''),
  'accounts:lookup': ({ idToken = '' }) => {
    // A lookup brings only the token, so sign-in puts the address into it: "id/budi" gives back
    // "budi".
    const email = idToken.replace('id/', '')
    return { users: [{ localId: email, email, providerUserInfo: [{ providerId: 'password' }] }] }
  },
  'accounts:sendOobCode': () => ({}),
}
const requests: Request[] = []

/** The app as it starts on this device, with what is stored there. */
async function start(): Promise<Cloud> {
  // The apps of the previous start are ended before the modules are loaded anew. What is stored on
  // the device stays, so a later start can find who had entered.
  await Promise.all(getApps().map(deleteApp))
  vi.resetModules()
  const { startCloud } = await import('@/platform/cloud/cloud')
  await startCloud()
  // It is read only after startCloud has finished; taken together with startCloud above, it would
  // be whatever it was before the start.
  return (await import('@/platform/cloud/cloud')).cloud
}

beforeEach(() => {
  vi.stubEnv('EXPO_PUBLIC_FIREBASE', JSON.stringify({ apiKey: 'k', projectId: 'p', appId: 'a', authDomain: 'p.test' }))
  requests.length = 0
  vi.stubGlobal('fetch', async (url: string, { body, headers }: { body: string; headers: HeadersInit }) => {
    // Keeps what follows the last slash, so "/v1/accounts:lookup" becomes "accounts:lookup", the
    // key used in answers.
    const path = new URL(url).pathname.replace(/.*\//, '')
    const sent = JSON.parse(body)
    requests.push({ path, body: sent, locale: new Headers(headers).get('X-Firebase-Locale') })
    // A path without an answer is refused as well, so an unexpected request fails instead of
    // passing unnoticed.
    const answer = answers[path]?.(sent) ?? 'UNKNOWN'
    return typeof answer === 'string'
      ? Response.json({ error: { message: answer } }, { status: 400 })
      : Response.json(answer)
  })
})

it('lets a newcomer in only when asked to, and remembers who came', async () => {
  let cloud = await start()
  await cloud.enter(await cloud.signIn('tamu', 'benar'))
  // Any password but "benar" is itself the code of the refusal, which the cloud must turn into a
  // code of its own.
  await expect(cloud.signIn('budi', 'INVALID_PASSWORD')).rejects.toMatchObject({ code: 'wrong-password' })
  await expect(cloud.signIn('budi', 'USER_DISABLED')).rejects.toMatchObject({ code: 'user-disabled' })
  // Signing in without enter changes nothing: the user and the token are still those of tamu.
  await cloud.signIn('budi', 'benar')
  expect([cloud.user?.uid, await cloud.user?.idToken()]).toEqual(['tamu', 'id/tamu'])

  cloud = await start()
  expect(cloud.user?.uid).toBe('tamu')
  await cloud.enter(await cloud.signIn('budi', 'benar'))
  expect(cloud.user).toMatchObject({ uid: 'budi' })

  cloud = await start()
  expect(cloud.user?.uid).toBe('budi')
  await cloud.signOut()
  // Each one enters while the one before is still there, and the last one counts.
  for (const uid of ['dewasa', 'tamu', 'budi']) await cloud.enter(await cloud.signIn(uid, 'benar'))
  expect(cloud.user?.uid).toBe('budi')
  await cloud.signOut()
  expect((await start()).user).toBeUndefined()
})

it('sends its mails in Indonesian, and a new address counts only once it is confirmed', async () => {
  const cloud = await start()
  await cloud.sendPasswordReset('budi')
  await cloud.enter(await cloud.signIn('budi', 'benar'))
  await cloud.user?.changeEmail('budi.baru@mervosa.test')
  // toMatchObject ignores further keys in the bodies, but the array must have exactly these two
  // requests in this order.
  expect(requests.filter(({ path }) => path === 'accounts:sendOobCode')).toMatchObject([
    { body: { requestType: 'PASSWORD_RESET' }, locale: 'id' },
    { body: { requestType: 'VERIFY_AND_CHANGE_EMAIL', newEmail: 'budi.baru@mervosa.test' }, locale: 'id' },
  ])
  expect(cloud.user?.email).toBe('budi')
})

it('asks a back end of its own for no sign-in where the build lacks the settings', async () => {
  vi.stubEnv('EXPO_PUBLIC_FIREBASE', '')
  vi.stubEnv('EXPO_PUBLIC_API_URL', 'https://back.test/api/')
  // The failure comes from the start itself, before any sign-in is tried.
  await expect(start()).rejects.toThrow('Aplikasi ini dibuat tanpa pengaturan Firebase')
})
