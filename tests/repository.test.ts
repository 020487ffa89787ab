import { expect, it, vi } from 'vitest'
import { AuthRepository } from '@/services/repository/auth_repository'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { Repository } from '@/services/repository/repository'
import { Controllers } from '@/state/registry'
import { Preferences } from '@/utils/preferences'
import { holdAnswers, openSandbox, signInAs } from './sandbox'

const repository = new Repository()
const path = 'auth/me-v2'

const answers = (status: number, body: unknown) => vi.stubGlobal('fetch', async () => Response.json(body, { status }))

it('renews an expired token once for all requests that met it', async () => {
  const { back, requests } = await openSandbox()
  back.expireTokens()
  const answers = await Promise.all([...Array(10).keys()].map((page) => repository.get(path, { page })))
  expect(answers.map(({ status }) => status)).toEqual(Array(10).fill(200))
  expect(requests.filter((request) => request === 'POST refresh-token')).toHaveLength(1)
  expect(requests).toHaveLength(21)
})

it('goes on with a sandbox that has started again', async () => {
  await openSandbox()
  await openSandbox({ email: '' })
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
})

it('gets new tokens through the cloud when the old ones are refused for good', async () => {
  const { back, requests } = await openSandbox()
  back.expireTokens()
  Preferences.addRefreshToken('unknown')
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
  expect(requests.slice(1, 3)).toEqual(['POST refresh-token', 'POST firebase-auth'])
})

it('keeps a session that cannot be renewed because nobody answers', async () => {
  const { back } = await openSandbox()
  back.expireTokens()
  const letGo = holdAnswers(path)
  const answer = repository.get(path)
  back.switches.failure = 'cut'
  await letGo()
  await expect(answer).rejects.toThrow('silahkan coba lagi')
  back.switches.failure = 'none'
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
})

it.each(['feed/like', 'refresh-token'])('lets no answer to %s reach the next person', async (slow) => {
  const { back, requests } = await openSandbox()
  const settled = vi.fn()
  back.expireTokens()
  const letGo = holdAnswers(slow)
  repository.post('feed/like', { feedId: 'x' }).then(settled, settled)
  await vi.waitFor(() => expect(requests.at(-1)).toBe(`POST ${slow}`))

  Controllers.endSession()
  await signInAs('dewasa@mervosa.test')
  const token = Preferences.getToken()
  const { length } = requests
  await letGo()
  expect(settled).not.toHaveBeenCalled()
  expect(requests).toHaveLength(length)
  expect(Preferences.getToken()).toBe(token)
  // What waited for the renewal of before does not hold up the next one.
  back.expireTokens()
  await expect(repository.get(path)).resolves.toMatchObject({ data: { userId: 'dewasa' } })
})

it('asks once in a session for a list that stays the same, unless it has failed', async () => {
  const { back, requests } = await openSandbox()
  const { getAgamaRef } = new ReferenceRepository()
  back.switches.failure = 'error'
  await expect(getAgamaRef()).rejects.toThrow()
  back.switches.failure = 'none'
  const [first, second] = await Promise.all([getAgamaRef(), getAgamaRef()])
  expect([second, await getAgamaRef(), requests.length]).toEqual([first, first, 2])
  Controllers.endSession()
  await getAgamaRef().catch(() => {})
  expect(requests).toHaveLength(3)
})

it('encodes queries and names the fields of a form', async () => {
  const sent: { url: string; form: FormData }[] = []
  vi.stubGlobal('fetch', async (url: string, { body }: { body: FormData }) => {
    sent.push({ url, form: body })
    return Response.json({})
  })
  await repository.get('cari', { keyword: 'a&b=c d', page: undefined })
  await repository.post('kirim', { a: [1, 'x'], b: { c: true }, d: [{ e: 1 }], f: undefined, g: new Date(2023, 7, 17) })
  expect(sent[0]?.url).toBe('http://sandbox/api/cari?keyword=a%26b%3Dc%20d')
  expect([...(sent[1]?.form ?? [])]).toEqual([
    ['a', '1'],
    ['a', 'x'],
    ['b[c]', 'true'],
    ['d[0][e]', '1'],
    ['f', ''],
    ['g', '2023-08-17 00:00:00.000'],
  ])
})

it.each([
  ['post', 422, { meta: { message: 'Salah', errors: [{ email: ['Email dipakai', 'lagi'] }] } }, 'Email dipakai'],
  ['post', 422, { meta: { message: 'Salah', errors: [] } }, 'Salah'],
  ['put', 500, { meta: {} }, ' terjadi kesalahan'],
  ['delete', 201, { meta: { message: 'Belum dihapus' } }, 'Belum dihapus'],
] as const)('tells why a %s answered with %i failed', async (method, status, body, reason) => {
  answers(status, body)
  await expect(repository.write(method, 'x')).rejects.toThrow(reason)
})

it.each([
  [200, null],
  [200, []],
  [404, null],
])('takes %i with %j for nobody', async (status, data) => {
  answers(status, { data })
  const accounts = new AuthRepository()
  expect([await accounts.checkUserExits('x'), await accounts.getUserByidAnggota('1')]).toEqual([undefined, ''])
  await expect(accounts.getCard('1')).rejects.toMatchObject({ status: 404 })
})
