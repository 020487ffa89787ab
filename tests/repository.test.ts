/*
 * Checks how requests are sent, renewed, repeated and explained when they fail, from the plain
 * `Repository` up to the repositories built on it. Some cases run against the sandbox, whose list
 * of requests shows what was really sent. Others replace `fetch` to give an exact status, body or
 * delay. Throughout, an answer that says no is kept apart from no answer at all, because the first
 * settles a matter and the second leaves it open.
 */
import { expect, it, vi } from 'vitest'
import { NameIdModel } from '@/models/name_id_model'
import { RiwayatMutasiRepository } from '@/modules/menu_vantrel/mutasi/services/riwayat_mutasi_repository'
import { AuthRepository } from '@/services/repository/auth_repository'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { Repository } from '@/services/repository/repository'
import { DioOptions } from '@/services/repository/request'
import { isUnanswered, UnsureError } from '@/services/repository/unanswered'
import { UserRepository } from '@/services/repository/user_repository'
import { Controllers } from '@/state/registry'
import { Preferences } from '@/utils/preferences'
import { holdAnswers, openSandbox, signInAs } from './sandbox'

const repository = new Repository()
const path = 'auth/me-v2'

/**
 * Builds a new response for each call, since the body of a response can be read just once.
 */
const answers = (status: number, body: unknown) => vi.stubGlobal('fetch', async () => Response.json(body, { status }))

it('renews an expired token once for all requests that met it', async () => {
  const { back, requests } = await openSandbox()
  back.expireTokens()
  // Ten requests meet the expired token together. That makes ten refusals, one renewal and ten
  // repeats, which are the 21 requests counted below.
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
  // An unknown refresh token makes the renewal itself fail. The request at index 0 is the refused
  // one, followed by the failed renewal and then the sign-in through the cloud.
  Preferences.addRefreshToken('unknown')
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
  expect(requests.slice(1, 3)).toEqual(['POST refresh-token', 'POST firebase-auth'])
})

it('keeps a session that cannot be renewed because nobody answers', async () => {
  const { back } = await openSandbox()
  back.expireTokens()
  // The refusal of the expired token is held until the connection is cut, so it is the renewal
  // that finds nobody. The tokens must not be thrown away for that: the same session works again
  // afterwards.
  const letGo = holdAnswers(path)
  const answer = repository.get(path)
  back.switches.failure = 'cut'
  await letGo()
  await expect(answer).rejects.toThrow('silahkan coba lagi')
  back.switches.failure = 'none'
  await expect(repository.get(path)).resolves.toMatchObject({ status: 200 })
})

// The slow answer is either the refusal of the first request or the renewal that follows it. In
// both cases the session changes hands before it arrives.
it.each(['feed/like', 'refresh-token'])('lets no answer to %s reach the next person', async (slow) => {
  const { back, requests } = await openSandbox()
  const settled = vi.fn()
  back.expireTokens()
  const letGo = holdAnswers(slow)
  // `settled` takes success and failure alike. The promise has to stay open, since either outcome
  // would run code of the former person in the session of the next.
  repository.post('feed/like', { feedId: 'x' }).then(settled, settled)
  await vi.waitFor(() => expect(requests.at(-1)).toBe(`POST ${slow}`))

  Controllers.endSession()
  await signInAs('dewasa@mervosa.test')
  const token = Preferences.getToken()
  // Counted after the next person has signed in, so any further request would come from the old
  // session, such as a renewal or a repeat.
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
  // The method is taken off its object here, so it has to work without `this`.
  const { getAgamaRef } = new ReferenceRepository()
  back.switches.failure = 'error'
  await expect(getAgamaRef()).rejects.toThrow()
  back.switches.failure = 'none'
  const [first, second] = await Promise.all([getAgamaRef(), getAgamaRef()])
  // Two requests in all: the one that failed, which is not kept, and one shared by the two
  // simultaneous calls and the later one. Ending the session drops the list, which makes the
  // third.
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
  // An undefined value is left out of a query but sent as an empty field in a form. Plain values
  // in a list repeat the name, while objects in a list get an index, as in `d[0][e]`. Months count
  // from 0, so 7 is August.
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

// The first message for a field goes before the general one, which serves when there are no field
// errors. A status of success is not enough either: a deletion answered with 201 and a change
// answered with `data: false` both count as failed.
it.each([
  ['post', 422, { meta: { message: 'Salah', errors: [{ email: ['Email dipakai', 'lagi'] }] } }, 'Email dipakai'],
  ['post', 422, { meta: { message: 'Salah', errors: [] } }, 'Salah'],
  ['post', 422, { meta: { message: '', errors: { email: ['Email dipakai'] } } }, 'Email dipakai'],
  ['put', 500, { meta: {} }, ' terjadi kesalahan'],
  ['put', 422, { meta: { message: '' } }, ' terjadi kesalahan'],
  ['delete', 201, { meta: { message: 'Belum dihapus' } }, 'Belum dihapus'],
  ['post', 200, { data: false, meta: { message: 'Sesi sudah berakhir' } }, 'Sesi sudah berakhir'],
  ['post', 200, { data: false }, 'Perubahan tidak dapat disimpan'],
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
  // Empty data and a 404 both mean that there is no such person, which one method gives as
  // `undefined` and the other as an empty string. Callers that need a record get an error with
  // status 404 instead, even where the answer came with 200.
  expect([await accounts.checkUserExits('x'), await accounts.getUserByidAnggota('1')]).toEqual([undefined, ''])
  await expect(accounts.getCard('1')).rejects.toMatchObject({ status: 404 })
  await expect(new RiwayatMutasiRepository().getPangkalanKwartir({})).rejects.toMatchObject({ status: 404 })
  // Whoever asks for the own profile is there.
  if (status === 200) expect(isUnanswered(await accounts.getUser().catch((error) => error))).toBe(true)
})

// Taking these for an unknown person would let somebody register who already has an account, so
// the error has to be passed on.
it.each([401, 408, 429, 500, 503])('never takes trouble with %i for an unknown person', async (status) => {
  answers(status, { meta: { message: 'Sibuk' } })
  const accounts = new AuthRepository()
  await expect(accounts.checkUserExits('x')).rejects.toThrow('Sibuk')
  await expect(accounts.getUserByidAnggota('1')).rejects.toThrow('Sibuk')
  // Where a number stands in place of the session, nobody has it.
  const headers = DioOptions.getOptionsWithBasic('0901')
  // A 401 normally concerns the session. With a number in the header it concerns that number, so
  // it becomes 404, while the other statuses stay as they are.
  const byNumber = repository.one('x', NameIdModel, {}, { headers })
  await expect(byNumber).rejects.toMatchObject({ status: status === 401 ? 404 : status })
})

// A deletion answered with 404 has reached its goal and passes. The same answer to a POST remains
// an error.
it('has deleted what is gone already', async () => {
  answers(404, { meta: { message: 'Data tidak ditemukan' } })
  await repository.write('delete', 'x')
  await expect(repository.write('post', 'x')).rejects.toThrow('Data tidak ditemukan')
})

const respond = (answer: () => Response | Promise<Response>) => vi.stubGlobal('fetch', async () => answer())
/**
 * An HTML page where JSON is expected, as something between the app and the back end might send.
 */
const page = (status: number) => new Response('<h1>Diblokir</h1>', { status, headers: { 'Content-Type': 'text/html' } })

// The status is dropped from the error on purpose of the check: with it, a page sent with 404
// would read as a missing record, and one with 200 as success. Reading, writing and downloading
// all have to agree on this.
it.each([200, 401, 403, 404, 407, 451, 500])('takes a page that came with %i for no answer', async (status) => {
  respond(() => page(status))
  const asked = [repository.get('x'), repository.write('post', 'x'), repository.download('x', 'x.pdf')]
  for (const result of await Promise.allSettled(asked))
    expect(result).toMatchObject({ reason: { status: undefined, message: 'Terjadi kesalahan, silahkan coba lagi' } })
})

it('renews the token also when its refusal is a page', async () => {
  await openSandbox()
  // Keeps `fetch` as it stands once the sandbox is open. Just the first request for the profile
  // gets the page; the renewal and the repeat go on to the sandbox.
  const answer = fetch
  let isFirst = true
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (!isFirst || !url.includes(path)) return answer(url, init)
    isFirst = false
    return page(401)
  })
  await expect(repository.get(path)).resolves.toMatchObject({ data: { userId: 'budi' } })
})

it('knows an answer without a body, and gives what stands beside the data', async () => {
  respond(() => new Response(null, { status: 204 }))
  expect(await repository.submit('post', 'x')).toEqual({ status: 204 })
  expect(await repository.list('x', NameIdModel)).toEqual([])
  respond(() => Response.json({ is_benar: true }, { status: 201 }))
  expect(await repository.submit('post', 'x')).toEqual({ status: 201, is_benar: true })
  answers(200, { data: 0 })
  // 0 is a real value, so data must not be tested for being merely falsy.
  expect(await repository.one('x', { fromJson: Number })).toBe(0)
})

it('reads by POST, and with headers of its own', async () => {
  const asked = vi.fn(async (_url: string, _init: RequestInit) => Response.json({ data: [{ id: 1, name: 'Satu' }] }))
  vi.stubGlobal('fetch', asked)
  const headers = DioOptions.getOptionsWithBasic('0901')
  const option = { post: 'Json', headers } as const
  expect(await repository.list('x', NameIdModel, { a: 1, b: undefined }, option)).toHaveLength(1)
  expect(asked.mock.calls[0]).toMatchObject(['http://sandbox/api/x', { method: 'POST', body: '{"a":1}' }])
  // `toEqual` admits no further header with a value, so the token of the session must not be mixed
  // in with headers that were passed.
  expect(asked.mock.calls[0]?.[1].headers).toEqual({
    'Content-Type': 'application/json',
    Authorization: `Basic ${btoa('0901:1')}`,
  })
})

// Each piece comes after 25 seconds and starts the wait anew, so an answer that takes 75 seconds
// in all still succeeds. Thirty seconds of silence after the last piece end it.
it('waits as long as something arrives, and no longer', async () => {
  vi.useFakeTimers()
  let body: ReadableStreamDefaultController<Uint8Array> | undefined
  vi.stubGlobal('fetch', async (_url: string, { signal }: RequestInit) => {
    const stream = new ReadableStream<Uint8Array>({
      start(controller) {
        body = controller
        signal?.addEventListener('abort', () => controller.error(new Error('aborted')))
      },
    })
    return new Response(stream)
  })
  const arrive = async (text: string) => {
    await vi.advanceTimersByTimeAsync(25_000)
    body?.enqueue(new TextEncoder().encode(text))
  }
  const slow = repository.get('x')
  for (const piece of ['{"data"', ':', '1}']) await arrive(piece)
  body?.close()
  expect(await slow).toMatchObject({ data: 1 })

  // The expectation is attached before the clock moves. Otherwise the rejection would come while
  // nobody handles it.
  const silent = expect(repository.get('x')).rejects.toThrow('proses terlalu lama')
  await arrive('{')
  await vi.advanceTimersByTimeAsync(30_000)
  await silent
  // Deletions have a limit of their own.
  const deleted = expect(repository.write('delete', 'x')).rejects.toThrow('proses terlalu lama')
  await vi.advanceTimersByTimeAsync(14_000)
  await deleted
  // Nobody tells how much of a file has gone out yet.
  const file = Object.assign(new File([new Uint8Array(2_000_000)], 'peta.pdf'), { uri: 'x' })
  const failed = vi.fn()
  repository.write('post', 'x', { file }).catch(failed)
  await vi.advanceTimersByTimeAsync(279_000)
  expect(failed).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  expect(failed).toHaveBeenCalled()
  vi.useRealTimers()
})

it('leaves open whether the account is deleted when the answer is lost', async () => {
  // A failed `fetch` does not tell whether the request had arrived, so the account may be gone
  // already. The error has to say so, as repeating or carrying on would both be guesses.
  respond(() => Promise.reject(new TypeError('Failed to fetch')))
  const { deleteUser } = new UserRepository()
  await expect(deleteUser()).rejects.toBeInstanceOf(UnsureError)
  // A browser without a connection knows that nothing has gone out.
  vi.stubGlobal('navigator', { onLine: false })
  await expect(deleteUser()).rejects.not.toBeInstanceOf(UnsureError)
})

it('sends the same change once while it is on its way', async () => {
  const { requests } = await openSandbox()
  const like = (feedKey: string) => repository.write('post', 'feed/like', { feedKey, like: true }).catch(() => {})
  // The two likes for 'a' share one request and 'b' has its own. The later one for 'a' is sent
  // again, as the first is finished by then, which makes three.
  await Promise.all([like('a'), like('a'), like('b')])
  await like('a')
  expect(requests).toHaveLength(3)
})

it('leaves the file that was sent last, also where the one before it takes longer', async () => {
  const arrived: unknown[] = []
  vi.stubGlobal('fetch', async (_: string, { body }: { body: FormData }) => {
    const { name, size } = body.get('foto') as File
    // The size serves as the delay in milliseconds, so the big file takes 50 and the small one 1.
    await new Promise((done) => setTimeout(done, size))
    arrived.push(name)
    if (name === 'besar.jpg') throw new Error('cut')
    return Response.json({})
  })
  const send = (name: string, size: number) =>
    repository.write('put', 'profil', { foto: new File(['x'.repeat(size)], name) }).catch(() => {})
  await Promise.all([send('besar.jpg', 50), send('kecil.jpg', 1)])
  // Sent side by side, the small file would arrive first and the big one would replace it. The
  // second therefore waits for the first, and still goes out though the first one fails.
  expect(arrived).toEqual(['besar.jpg', 'kecil.jpg'])
})
