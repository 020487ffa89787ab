import { Hono, type HonoRequest } from 'hono'
import { cors } from 'hono/cors'
import { sparseAnswer } from './sparse'
import type { Account, World } from './world'

type Values = Record<string, string>
// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows what its form holds
type Body = Record<string, any>
/**
 * `account` holds the session, `me` is who acts with it: a parent acts for the active child. `queries` has all values
 * of a key that comes more than once. A large `body` comes a while after `begunAt`.
 */
type Call = {
  account: Account
  me: Account
  params: Values
  query: Values
  queries: Record<string, string[]>
  body: Body
  userId: string
  begunAt: number
}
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

export const pageOf = <T>(rows: T[], { page, limit }: Values) => {
  const [number, size] = [Number(page) || 1, Number(limit) || 10]
  return rows.slice((number - 1) * size, number * size)
}

/** All values that a form holds under one key. */
export const allOf = (value: unknown) => [value ?? []].flat().filter((item) => item !== '')
/** The files among them: the app sends "-" where there is none. */
export const filesOf = (value: unknown) => allOf(value).filter((item): item is File => typeof item === 'object')
export const isTrue = (value: unknown) => ['1', 'true'].includes(`${value}`)

/** An answer with more beside its `data`, or with a status of its own. */
export class Envelope {
  constructor(
    readonly body: object,
    readonly status: 200 | 201 | 202 = 200,
  ) {}
}

const LIFE = 15 * 60_000
const APP_TOKEN = 'sandbox'
const LONGEST_PAGE = 15

/** An answer that begins, and then the connection breaks. */
const cutShort = () =>
  new ReadableStream({
    start(body) {
      body.enqueue(new TextEncoder().encode('{"meta":'))
      setTimeout(() => body.error(new Error('cut')), 50)
    },
  })

/** The address under which it was asked: a server before this one may have taken the encryption off. */
function originOf(request: HonoRequest) {
  const { protocol, host } = new URL(request.url)
  return request.header('X-Forwarded-Proto') === 'https' ? `https://${host}` : `${protocol}//${host}`
}

/** The back end of the app with its records in memory. A new one always begins with the same data. */
export class BackEnd {
  readonly app = new Hono<{ Variables: { begunAt: number } }>()
  /** What a developer switches on while the app runs. */
  readonly switches = {
    delay: 0,
    failure: 'none' as 'none' | 'error' | 'html' | 'filter' | 'cut',
    /** Whether it keeps no more than it must: few keys, short pages, addresses that end. */
    isSparse: false,
  }
  readonly uploads = new Map<string, File>()
  private lastIssue = 0
  private lastSign = 0
  private expiredBefore = 0

  constructor(readonly world: World) {
    this.app.use(cors({ origin: '*', exposeHeaders: ['Date'] }))
    this.app.use('/api/*', async (c, next) => {
      c.set('begunAt', Date.now())
      if (c.req.path.startsWith('/api/cloud/')) return next()
      const { delay, failure } = this.switches
      if (delay) await new Promise((done) => setTimeout(done, delay))
      if (failure === 'cut') return new Response(cutShort())
      if (failure === 'filter') return c.html('<h1>This page is blocked in our network</h1>', 403)
      if (failure === 'html') return c.html('<h1>502 Bad Gateway</h1>', 502)
      if (failure === 'error') return c.json({ meta: { message: 'Server sedang bermasalah' } }, 500)
      await next()
      c.header('Date', new Date().toUTCString())
    })
    this.app.onError((error, c) => {
      if (!(error instanceof Refusal)) throw error
      return c.json({ meta: { message: error.message, errors: error.errors } }, error.status)
    })
    this.open('POST', 'refresh-token', ({ body }) => this.issueTokens(this.accountOf('refresh', body.refresh_token)))
  }

  /** Answers accounts that are signed in, and hold the key if one is named. */
  on(method: string, path: string, answer: Answer, permission?: string) {
    this.answer(method, path, answer, (authorization, userId) => {
      const token = authorization.replace('Bearer ', '')
      // Whoever asks by hand uses the app's own token, and says in the header who it is.
      const account =
        token === APP_TOKEN && userId ? found(this.world.accountOf(userId)) : this.accountOf('access', token)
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

  /** Stores a file that came with a form, and says where it is found from now on. */
  keep(file: File) {
    const place = `${Date.now().toString(36)}${this.uploads.size}`
    this.uploads.set(`${place}/${file.name}`, file)
    return `/api/files/unggahan/${place}/${encodeURIComponent(file.name)}`
  }

  /** The same for a photo or document inside a JSON form. One that was kept before comes as its address, and stays. */
  keepData(address: string) {
    const [, type = '', data] = /^data:(.*?);base64,(.*)$/s.exec(address) ?? []
    if (data === undefined) return address.replace(/^https?:\/\/[^/]+(?=\/api\/files\/)/, '')
    const name = `lampiran.${type.split('/').at(-1)}`
    return this.keep(new File([Buffer.from(data, 'base64')], name, { type }))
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

  private answer(
    method: string,
    path: string,
    answer: Answer,
    admit: (authorization: string, userId: string) => Account,
  ) {
    this.app.on(method, `/api/${path}`, async (c) => {
      const userId = c.req.header('userID') ?? ''
      const isSparse = this.switches.isSparse && !path.startsWith('cloud/')
      const account = admit(c.req.header('Authorization') ?? '', userId)
      const isJson = c.req.header('Content-Type')?.startsWith('application/json')
      const body = method === 'GET' ? {} : isJson ? await c.req.json() : await c.req.parseBody({ all: true })
      const me = account && this.world.actorOf(account)
      const query = c.req.query()
      if (isSparse && Number(query.limit) > LONGEST_PAGE) query.limit = `${LONGEST_PAGE}`
      const given = await answer({
        account,
        me,
        params: c.req.param(),
        query,
        queries: c.req.queries(),
        body,
        userId,
        begunAt: c.get('begunAt'),
      })
      if (given instanceof Response) return given
      const { body: sent, status } =
        given instanceof Envelope
          ? given
          : new Envelope({ meta: { status: 'success', message: 'Berhasil' }, data: given ?? null })
      // Records name files without a host; whoever asks needs the one that was asked.
      const origin = originOf(c.req)
      const sign = isSparse ? `?sign=${++this.lastSign}` : ''
      const text = JSON.stringify(isSparse ? sparseAnswer(sent, path) : sent).replace(
        /"(\/api\/files\/[^"\\?]*)(\?sign=\d+)?/g,
        (_, file) => `"${origin}${file}${sign}`,
      )
      return c.body(text, status, { 'Content-Type': 'application/json' })
    })
  }
}
