import { Hono } from 'hono'
import { cors } from 'hono/cors'
import type { Account, World } from './world'

type Values = Record<string, string>
// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows what its form holds
type Body = Record<string, any>
type Call = { account: Account; params: Values; query: Values; body: Body; userId: string }
type Answer = (call: Call) => unknown
type Status = 400 | 401 | 403 | 404 | 422 | 500

/** Thrown by an endpoint that says no. */
export class Refusal extends Error {
  constructor(
    readonly status: Status,
    message: string,
    readonly errors?: Record<string, string[]>[],
  ) {
    super(message)
  }
}

export const found = <T>(record: T | undefined): T => {
  if (record === undefined) throw new Refusal(404, 'Data tidak ditemukan')
  return record
}

export const pageOf = <T>(rows: T[], { page = '1', limit = '10' }: Values) =>
  rows.slice((+page - 1) * +limit, +page * +limit)

/** An answer with more beside its `data`, or with a status of its own. */
export class Envelope {
  constructor(
    readonly body: object,
    readonly status: 200 | 201 | 202 = 200,
  ) {}
}

const LIFE = 15 * 60_000

/** The back end of the app with its records in memory. A new one always begins with the same data. */
export class BackEnd {
  readonly app = new Hono()
  /** What a developer switches on while the app runs. */
  readonly switches = { delay: 0, failure: 'none' as 'none' | 'error' | 'html' | 'cut' }
  private lastIssue = 0
  private expiredBefore = 0

  constructor(readonly world: World) {
    this.app.use(cors())
    this.app.use('/api/*', async (c, next) => {
      const { delay, failure } = this.switches
      if (delay) await new Promise((done) => setTimeout(done, delay))
      if (failure === 'cut') return new Response(new ReadableStream({ start: (body) => body.error() }))
      if (failure === 'html') return c.html('<h1>502 Bad Gateway</h1>', 502)
      if (failure === 'error') return c.json({ meta: { message: 'Server sedang bermasalah' } }, 500)
      await next()
    })
    this.app.onError((error, c) => {
      if (!(error instanceof Refusal)) throw error
      return c.json({ meta: { message: error.message, errors: error.errors } }, error.status)
    })
    this.open('POST', 'refresh-token', ({ body }) => this.issueTokens(this.accountOf('refresh', body.refresh_token)))
  }

  /** Answers accounts that are signed in, and hold the key if one is named. */
  on(method: string, path: string, answer: Answer, permission?: string) {
    this.answer(method, path, answer, (authorization) => {
      const account = this.accountOf('access', authorization.replace('Bearer ', ''))
      if (permission && !this.world.keysOf(account).includes(permission)) {
        throw new Refusal(403, 'Anda tidak memiliki akses')
      }
      return account
    })
  }

  /** Answers everybody, also before there is a session. */
  open(method: string, path: string, answer: Answer) {
    this.answer(method, path, answer, () => undefined as unknown as Account)
  }

  /** Tokens say whose they are and since when, so that a sandbox that starts again still knows them. */
  issueTokens({ uid }: Account) {
    this.lastIssue = Math.max(Date.now(), this.lastIssue + 1)
    return { access_token: `access/${uid}/${this.lastIssue}`, refresh_token: `refresh/${uid}/${this.lastIssue}` }
  }

  /** What happens to every access token after a while. */
  expireTokens() {
    this.expiredBefore = this.lastIssue + 1
  }

  private accountOf(kind: 'access' | 'refresh', token = '') {
    const [given, uid, issued] = token.split('/')
    const isExpired = kind === 'access' && Number(issued) < Math.max(this.expiredBefore, Date.now() - LIFE)
    const account =
      given === kind && !isExpired ? this.world.accounts.find((account) => account.uid === uid) : undefined
    if (!account) throw new Refusal(401, 'Sesi Anda telah berakhir')
    return account
  }

  private answer(method: string, path: string, answer: Answer, admit: (authorization: string) => Account) {
    this.app.on(method, `/api/${path}`, async (c) => {
      const account = admit(c.req.header('Authorization') ?? '')
      const isJson = c.req.header('Content-Type')?.startsWith('application/json')
      const body = method === 'GET' ? {} : isJson ? await c.req.json() : await c.req.parseBody({ all: true })
      const userId = c.req.header('userID') ?? ''
      const data = await answer({ account, params: c.req.param(), query: c.req.query(), body, userId })
      if (data instanceof Envelope) return c.json(data.body, data.status)
      return c.json({ meta: { status: 'success', message: 'Berhasil' }, data: data ?? null })
    })
  }
}
