import { expect, it, vi } from 'vitest'
import { Repository } from '@/services/repository/repository'
import { Preferences } from '@/utils/preferences'
import { openSandbox } from './sandbox'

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

it('passes on why a token could not be renewed, and can try again', async () => {
  const { back } = await openSandbox()
  const refreshToken = Preferences.getRefreshTokenToken()
  back.expireTokens()
  Preferences.addRefreshToken('unknown')
  await expect(repository.get(path)).rejects.toThrow('Sesi Anda telah berakhir')
  Preferences.addRefreshToken(refreshToken)
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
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
